import { compareAmounts, subtractAmounts, type StringKey } from "lib-native";

import type { PointIndex } from "../pointQueries";

/** As typed, or the balance itself where the member takes it all. */
export type TypedCoins = number | string;

export interface TransferTerms {
  balance: number;
  fee: number;
}

const USUAL_FEE = 300;

const wholeOf = (value: unknown) => parseInt(String(value), 10) || 0;

/** By what the coin account says; without a fee of its own, a transfer costs the usual one. */
export const termsOf = (account: PointIndex | null): TransferTerms => ({
  balance: Math.max(wholeOf(account?.userPoint?.pointBalance), 0),
  fee: wholeOf(account?.transferFee) || USUAL_FEE,
});

/** All of nothing is nothing yet; a 0 that was typed is an amount. */
const isEmpty = (typed: TypedCoins) => typed === "" || typed === 0;

/** Only what is a number as it stands can be sent: "2,500" is none, and no amount is like it. */
function relationsOf(typed: TypedCoins, { balance, fee }: TransferTerms) {
  const amount = Number(typed);
  const isNumber = Number.isFinite(amount);
  return {
    amount,
    isNumber,
    isCovered: isNumber && compareAmounts(amount, balance) <= 0,
    isAboveFee: isNumber && compareAmounts(amount, fee) > 0,
  };
}

export interface Judgement {
  /** What arrives, where the amount can be sent. */
  received?: number;
  fault?: StringKey;
}

/** What stands below the amount; a text that is no number leaves the former fault where it was. */
export function judge(typed: TypedCoins, terms: TransferTerms, before: Judgement): Judgement {
  if (isEmpty(typed)) return {};
  const { amount, isNumber, isCovered, isAboveFee } = relationsOf(typed, terms);
  if (!isNumber) return { fault: before.fault };
  if (!isCovered) return { fault: "member_points_insufficient" };
  if (!isAboveFee) return { fault: "member_points_insufficient_handling_charges" };
  return { received: subtractAmounts(amount, terms.fee) };
}

/** What keeps the transfer from being sent. */
export function obstacleTo(
  typed: TypedCoins,
  mobile: string,
  terms: TransferTerms,
): StringKey | undefined {
  if (isEmpty(typed)) return "member_points_num_message";
  if (!mobile) return "member_points_receiver_message";
  const { isCovered, isAboveFee } = relationsOf(typed, terms);
  if (!isCovered) return "member_points_insufficient";
  return isAboveFee ? undefined : "member_points_insufficient_handling_charges";
}
