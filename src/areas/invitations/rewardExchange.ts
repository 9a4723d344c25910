import { httpPost } from "lib-native";

/** Buys coins for so many baht of commission, as typed. */
export const rewardExchange = (exchangeAmount: string) =>
  httpPost("/api/member/reward_exchange", { exchangeAmount });

/** Buys coupons that lower the bill of a cash draw. */
export const exchangeCoupon = (choice: { couponKey: string; quantity: number }) =>
  httpPost("/api/member/free_coupon/exchangeCoupon", choice);
