import { refreshCoins } from "lib-native";

import { flushMemberFreeCoupons } from "../campaigns/freeCoupons";
import { flushCashCollectionInfo } from "./cashCollection";
import { exchangeReward } from "./exchangeReward";

/** Buys coins for so many baht, as typed. */
export const rewardExchange = (exchangeAmount: string) =>
  exchangeReward(
    "/api/member/reward_exchange",
    { exchangeAmount },
    flushCashCollectionInfo,
    refreshCoins,
  );

/** Buys coupons that lower the bill of a cash draw. */
export const exchangeCoupon = (choice: { couponKey: string; quantity: number }) =>
  exchangeReward(
    "/api/member/free_coupon/exchangeCoupon",
    choice,
    flushCashCollectionInfo,
    flushMemberFreeCoupons,
  );

export const freeCouponExchange = () =>
  exchangeReward("/api/member/free_coupon/exchange", {}, flushCashCollectionInfo);
