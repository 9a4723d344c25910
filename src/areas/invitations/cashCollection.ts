import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, type ApiEnvelope } from "lib-native";

import type { SpreadLevelStatus } from "./spreadLevel";

/** What one commission buys: so many free-repayment coupons of a kind. */
export interface ExchangeCoupon {
  key: string;
  name?: string;
  /** Baht of commission for one coupon. */
  amount?: number | string;
}

type Tier = 1 | 2 | 3 | 4 | 5 | 6 | 7;

/** What one friend brings, by the month's number of registrations. */
export type PriceTable = Partial<
  Record<`shareRegisterOneAmount_${Tier}` | `shareAuthenOneAmount_${Tier}`, number>
> & {
  /** Where it is there, even empty, the three lists are the table and the fixed fields are not. */
  shareAuthenOneAmountArr?: number[] | null;
  shareRegisterOneAmountArr?: number[] | null;
  shareRegisterNumRange?: string[] | null;
};

/** Rewards for new registrations that the member may take at once, as cash or as a coupon. */
export interface DirectRewards {
  hasNewRegisterReceived100ThaiBahtReward?: boolean;
  hasNewRegisterReceivedFreeCouponReward?: boolean;
  hasNewRegisterReceived100ThaiBahtRewardActivity?: boolean;
  hasNewRegisterReceivedFreeCouponRewardActivity?: boolean;
  newRegisterDirectRewardTitle?: string;
  newRegisterDirectRewardThaiBahtText?: string;
  newRegisterDirectRewardFreeCouponText?: string;
}

/** The member's invitation reward account. Amounts are baht; any field may be missing. */
export interface CashCollectionInfo {
  spreadShareInfo?: { balanceAmount?: number; cooperationUser?: boolean } | null;
  shareWithdrawBalanceMinAmount?: number;
  /** What the balance lacks to reach that minimum. */
  missingAmount?: number;
  shareWithdrawFeeAmount?: number;
  /** From this amount on, a withdrawal is free of charge. */
  shareWithdrawNoFeeAmount?: number;
  annualWithdrawAmount?: number;
  /** That total is last year's. */
  isAnnualReportYear?: boolean;

  /** Coins for 1 baht. */
  exchangePointRate?: number;
  /** Coins for the whole balance. */
  toPointsCount?: number;
  showExchangeVelko?: boolean;
  /** "AUTH" for a verified member. */
  authStatus?: string | null;
  exchangeCouponList?: ExchangeCoupon[] | null;
  /** The least balance that buys a member card. */
  exchangeBalanceMin?: number;

  /** The current month's friends and what they have brought. */
  shareMonthInfo?: {
    shareRegisterOneCount?: number;
    registerOneAmount?: number;
    shareAuthenticationOneCount?: number;
    authenOneAmount?: number;
  } | null;
  registerOneUnitPrice?: number;
  authenOneUnitPrice?: number;
  shareRegisterAmountVo?: PriceTable | null;

  gradedIncentivesStart?: boolean;
  gradedIncentivesTotalNumber?: number;
  gradedIncentivesAmount?: number;
  gradedIncentivesGetAmount?: number;

  spreadLevelRecordVo?: SpreadLevelStatus | null;
  spreadPeriodAttentionContent?: string;
  spreadPeriodDialogContent?: string;

  /** A new member's red envelope. */
  newRegisterAwardAmount?: number;
  /** Why it cannot be received. */
  newRegisterAwardMessage?: string;
  newRegisterDirectRewardAttention?: string;
  newRegisterReceivedRewardVo?: DirectRewards | null;

  marqueeContent?: string;
  isHasAdvert?: boolean;
  advert?: string;
}

/** A reward that came outside the monthly commission. */
export interface MarketingAwardRecord {
  id: number | string;
  addAmountTimeTH?: string;
  addAmount?: number;
}

const cashCollectionInfoKey = "/api/member/cashcollectionInfo";

export const useCashCollectionInfo = () =>
  useQuery<ApiEnvelope<CashCollectionInfo | null | undefined>>({
    queryKey: [cashCollectionInfoKey],
  });

export const flushCashCollectionInfo = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [cashCollectionInfoKey] });

export const awardListKey = "/api/v2/member/marketingAwardRecordInfo/list";

export const useMarketingAwardRecordInfo = () =>
  useQuery<ApiEnvelope<MarketingAwardRecord[] | null | undefined>>({ queryKey: [awardListKey] });
