import { compareAmounts, getPositiveValue, subtractAmounts } from "lib-native";

import type { CashCollectionInfo } from "../cashCollection";
import { isTypedAmount } from "../typedAmount";

const least = 1;

export interface WithdrawalForm {
  /** As typed; it goes out like this. */
  amount: string;
  /** The last text that was an amount: the line under the field speaks of it. */
  judged?: string;
  /** The last amount that could be withdrawn: fee and received amount are those of it. */
  counted?: string;
}

export type Line = "minimum" | "maximum" | "sums";

function lineOf(amount: string, balance: number): Line {
  if (compareAmounts(amount, least) < 0) return "minimum";
  return compareAmounts(amount, balance) > 0 ? "maximum" : "sums";
}

const balanceOf = (info: CashCollectionInfo) => info.spreadShareInfo?.balanceAmount ?? 0;

/** The form after another text in its field. */
export function typeAmount(
  former: WithdrawalForm,
  amount: string,
  info: CashCollectionInfo,
): WithdrawalForm {
  if (!isTypedAmount(amount)) return { ...former, amount };
  const inRange = lineOf(amount, balanceOf(info)) === "sums";
  return { amount, judged: amount, counted: inRange ? amount : former.counted };
}

/** What a member agrees to pay for a withdrawal. */
export const feesOf = ({
  shareWithdrawFeeAmount,
  shareWithdrawNoFeeAmount,
}: CashCollectionInfo) => [shareWithdrawFeeAmount, shareWithdrawNoFeeAmount];

/** What is taken off an amount, and what arrives of it. */
function chargesOf(amount: string, info: CashCollectionInfo) {
  const { shareWithdrawFeeAmount, shareWithdrawNoFeeAmount: free } = info;
  if (typeof free === "number" && compareAmounts(amount, free) >= 0) {
    return { fee: 0, received: amount };
  }
  const fee = Math.ceil(Number(shareWithdrawFeeAmount ?? 0));
  return { fee, received: getPositiveValue(subtractAmounts(amount, fee)) };
}

/** What the form shows, and whether the amount in it can be withdrawn. */
export function sumsOf({ amount, judged, counted }: WithdrawalForm, info: CashCollectionInfo) {
  const balance = balanceOf(info);
  const line = judged === undefined ? undefined : lineOf(judged, balance);
  // The balance may have grown since the amount was typed.
  const charged = line === "sums" ? judged : counted;
  const { fee, received } = charged === undefined ? {} : chargesOf(charged, info);
  return {
    least,
    balance,
    line,
    fee,
    received,
    payable:
      isTypedAmount(amount) &&
      lineOf(amount, balance) === "sums" &&
      compareAmounts(received, 0) > 0,
  };
}
