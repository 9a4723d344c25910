import { compareAmounts, message, multiplyAmounts, recordsOf } from "lib-native";

import type { CashCollectionInfo } from "../cashCollection";

export interface CouponChoice {
  /** Names the coupon; its price is read from the newest list. */
  key?: string;
  quantity: number;
}

export const chosenCoupon = ({ key }: CouponChoice, info: CashCollectionInfo) =>
  recordsOf(info.exchangeCouponList).find((coupon) => key !== undefined && coupon.key === key);

/** What so many of the chosen coupon cost. */
export const couponTotal = (choice: CouponChoice, info: CashCollectionInfo) =>
  multiplyAmounts(chosenCoupon(choice, info)?.amount, choice.quantity);

/** Why the commission does not do for this many. */
export function couponObstacle(choice: CouponChoice, info: CashCollectionInfo): string | undefined {
  const balance = info.spreadShareInfo?.balanceAmount;
  const short =
    compareAmounts(balance, 0) <= 0 || compareAmounts(couponTotal(choice, info), balance) > 0;
  return short ? message("Y9QY4w") : undefined;
}
