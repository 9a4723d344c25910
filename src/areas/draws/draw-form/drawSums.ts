import {
  addAmounts,
  compareAmounts,
  fixedAmount,
  getPositiveValue,
  isAmount,
  multiplyAmounts,
  roundAmount,
  subtractAmounts,
} from "lib-native";

import type { DrawForm, WithdrawalPageInfo } from "../../../store/withdrawRecords";

export type Period = DrawForm["repaymentPeriod"];

/** Baht with at most two decimals, also while it is still being typed. */
export const mayBeTyped = (text: string) => /^\d*\.?\d{0,2}$/.test(text);

/** What a typed text amounts to: nothing typed is nothing, a lone point is no amount at all. */
export const amountOf = (text: string): string | undefined =>
  text === "" ? "0" : isAmount(text) ? text : undefined;

/** The most that can be drawn, in whole baht. */
export const mostOf = ({ availableWithdrawalBalance }: WithdrawalPageInfo) =>
  roundAmount(getPositiveValue(availableWithdrawalBalance), 0);

export function boundOf(terms: WithdrawalPageInfo, amount: string): "below" | "above" | "within" {
  if (compareAmounts(amount, terms.minimumBorrowingAmount) < 0) return "below";
  return compareAmounts(amount, mostOf(terms)) > 0 ? "above" : "within";
}

/** Everything in the terms that a draw is paid by. */
export const feesOf = (terms: WithdrawalPageInfo) => [
  terms.borrowingRate,
  terms.systemServiceAmount,
  terms.borrowingRate15,
  terms.systemServiceAmount15,
  terms.cardAmount,
  terms.cardBuyAmount,
  !!terms.withdrawalCard,
];

interface DrawChoice {
  amount: string;
  period: Period;
  /** A member card is bought along with the draw. */
  buyCard: boolean;
}

/** What a draw costs, and what arrives. A member card, held or bought, takes its discount off the fee. */
export function quoteOf(terms: WithdrawalPageInfo, { amount, period, buyCard }: DrawChoice) {
  const [rate, service] =
    period === "15"
      ? [terms.borrowingRate15, terms.systemServiceAmount15]
      : [terms.borrowingRate, terms.systemServiceAmount];
  const whole = roundAmount(addAmounts(multiplyAmounts(amount, rate), service));
  const holdsCard = !!terms.withdrawalCard;
  const fee =
    holdsCard || buyCard ? getPositiveValue(subtractAmounts(whole, terms.cardAmount)) : whole;
  const price = buyCard && !holdsCard ? terms.cardBuyAmount : 0;
  return {
    fee: shownAmount(fee),
    received: shownAmount(subtractAmounts(amount, addAmounts(fee, price))),
  };
}

/** Decimals only where there are any, and then two. */
const shownAmount = (amount: number) =>
  Number.isInteger(amount) ? String(amount) : fixedAmount(amount, 2)!;
