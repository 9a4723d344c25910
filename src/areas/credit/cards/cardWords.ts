/*
 * Turns a card's type and source into words for the member, both by way of message ids.
 */
import { message, type MessageId } from "lib-native";

import type { CardSource, WithdrawalCard } from "../../../store/cardRecords";

/**
 * A missing or unknown type is called a monthly card.
 */
export function cardTypeName(cardType?: string): string {
  if (cardType === "DISCOUNT") return message("NLLvvj");
  return message(cardType === "HAIFYEAR" ? "1w8C+8" : "vtEiT2");
}

const monthlySources: Record<CardSource, MessageId> = {
  CASH_BUY: "DsJJ9i",
  WITHDRAW_BUY: "DsJJ9i",
  PICKUP: "BBqfH1",
  LUMORA_NOT_LOGOFF: "BBqfH1",
  REWARD_EXCHANGE: "Tqh/7/",
  BIRTHDAY: "U34oWK",
  LOTTERY: "wNSlUZ",
  WITHDRAW_PICKUP: "ZFhM0Y",
  WITHDRAW_LOTTERY: "ZFhM0Y",
};

/** How the member came by the card; nothing is said of half-year cards. */
export function cardSourceName({ cardType, source }: WithdrawalCard): string {
  if (cardType === "DISCOUNT") return message("H1jHWJ");
  // An unknown source from the server gives an empty string; Object.hasOwn keeps inherited names
  // of the table from passing as sources.
  const known = cardType === "MONTH" && !!source && Object.hasOwn(monthlySources, source);
  return known ? message(monthlySources[source]) : "";
}
