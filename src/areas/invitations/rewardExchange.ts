import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, refreshCoins, type ApiEnvelope } from "lib-native";

import { flushMemberFreeCoupons } from "../campaigns/freeCoupons";
import { flushCashCollectionInfo } from "./cashCollection";
import { exchangeReward } from "./exchangeReward";

const cardListKey = "/api/card/cardList";

/** The member cards on offer and those that the member has. */
export const useCardList = <CardList>(enabled = true) =>
  useQuery<ApiEnvelope<CardList | null | undefined>>({
    queryKey: [cardListKey, { newCard: "newCard" }],
    enabled,
  });

export const flushCardList = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [cardListKey] });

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

/** Buys a member card, by the name of its type. */
export const cardExchange = (cardType: string) =>
  exchangeReward("/api/card/exchange", { cardType }, flushCardList, flushCashCollectionInfo);

export const freeCouponExchange = () =>
  exchangeReward("/api/member/free_coupon/exchange", {}, flushCashCollectionInfo);
