import { message } from "lib-native";

import type { WithdrawBankCard } from "../../../store/withdrawRecords";

/** Why a card is to be changed. */
export type BankIssueType = "NORMAL" | "WITHDRAWAL_ERROR" | "NO_CODE" | "NO_STANDARD";

/** What a member hears who chooses a card that may not do, and how both answers are called. */
export interface CardObstacle {
  text: string;
  leave: string;
  change: string;
  issue: BankIssueType;
  /** The card may be used all the same. */
  mayGoOn?: boolean;
}

/** The first thing that is wrong with a card; nothing for a sound one. */
export function cardObstacle(card: WithdrawBankCard): CardObstacle | undefined {
  if (card.transferResult === "ERROR") {
    return {
      text: message("nA01Vu"),
      leave: message("SmBcVU"),
      change: message("zhCP6V"),
      issue: "WITHDRAWAL_ERROR",
    };
  }
  if (!card.code) {
    return {
      text: message("RUuoxi"),
      leave: message("SmBcVU"),
      change: message("ZGPFJi"),
      issue: "NO_CODE",
    };
  }
  if (card.standard) return undefined;
  return {
    text: message("uyfLem"),
    leave: message("8Ta649"),
    change: message("vGNHq+"),
    issue: "NO_STANDARD",
    mayGoOn: true,
  };
}
