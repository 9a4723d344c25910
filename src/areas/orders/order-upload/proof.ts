import { compareAmounts } from "lib-native";

import type { OrderPointsDeduction } from "../../../store/orderRecords";

export interface OrderProof {
  photoPath: string;
  consumptionPoints: number | string;
}

/**
 * What proves that an order is paid; nothing while the slip is missing. Coins take the place of the
 * slip only where they pay it all, and the server is told the amount that they were set against.
 */
export function proofOf(
  { full, nonAmountTotal }: OrderPointsDeduction,
  slipAddress: string,
  integralDeduction: boolean,
): OrderProof | undefined {
  if (!slipAddress && !(full && integralDeduction)) return undefined;
  return {
    photoPath: slipAddress,
    consumptionPoints: integralDeduction ? (nonAmountTotal ?? 0) : 0,
  };
}

/** What the page names as due, which is what the member transfers. */
export function shownSumsOf(
  { points, full, nonAmountTotal, amountAfterDeduction, amount }: OrderPointsDeduction,
  isCredit: boolean,
  integralDeduction: boolean,
): unknown[] {
  if (!isCredit) return [amount];
  if (compareAmounts(points, 0) <= 0) return [];
  return integralDeduction ? [nonAmountTotal, amountAfterDeduction, full] : [nonAmountTotal];
}
