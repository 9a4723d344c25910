import { addAmounts, compareAmounts, multiplyAmounts } from "lib-native";

import type { CashCollectionInfo } from "../cashCollection";
import { isTypedAmount } from "../typedAmount";

/** How much commission is to become coins, both as the member reads them. */
export interface CoinChoice {
  amount: string;
  coins: string;
}

const balanceOf = (info: CashCollectionInfo) => info.spreadShareInfo?.balanceAmount ?? 0;

const choiceOf = (amount: string, info: CashCollectionInfo): CoinChoice => ({
  amount,
  coins: String(multiplyAmounts(amount, info.exchangePointRate)),
});

export const wholeBalance = (info: CashCollectionInfo) => choiceOf(String(balanceOf(info)), info);

/** The dialog opens with the server's own count for the whole balance. */
export const openingChoice = (info: CashCollectionInfo): CoinChoice => ({
  amount: String(balanceOf(info)),
  coins: String(info.toPointsCount || 0),
});

/** What was chosen stays under a refreshed account, unless there is less by now. */
export const affordable = (choice: CoinChoice, info: CashCollectionInfo): CoinChoice =>
  compareAmounts(choice.amount, balanceOf(info)) > 0 ? wholeBalance(info) : choice;

/** Refuses what is no amount or has parts of a satang. */
export function typeCoins(former: CoinChoice, text: string, info: CashCollectionInfo): CoinChoice {
  if (!isTypedAmount(text) || /\.\d{3}/.test(text)) return former;
  return affordable(choiceOf(text, info), info);
}

export function stepCoins(former: CoinChoice, step: 1 | -1, info: CashCollectionInfo): CoinChoice {
  if (step < 0 && compareAmounts(former.amount, 1) <= 0) return former;
  return affordable(choiceOf(String(addAmounts(former.amount, step)), info), info);
}
