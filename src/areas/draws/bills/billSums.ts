import { accAdd, compareAmounts, isAmount, type Amount } from "lib-native";

import type { BillDetailJsonVo } from "./billRecords";

/** What coins leave of a total; they take nothing off one that is not above 0. */
export const lessCoins = (total: Amount, coins: Amount): Amount =>
  compareAmounts(total, 0) > 0 ? accAdd(total, -accAdd(coins, 0)) : total;

export const sumWithFees = ({ amount, fee, penalty }: BillDetailJsonVo): number =>
  accAdd(accAdd(amount, fee), penalty);

/** Servers write a missing discount as 0, also as a text. */
export const isNothing = (amount: Amount): boolean =>
  isAmount(amount) && compareAmounts(amount, 0) === 0;
