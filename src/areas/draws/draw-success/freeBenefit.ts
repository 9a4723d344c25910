import { httpPost, seriesCouponRecords, type Records } from "lib-native";

import { freeCouponRecords } from "../../campaigns/freeCoupons";
import { cardRecords } from "../../credit/cards/cardQueries";

export type BenefitType = "WEB_SERIES_COUPON" | "FREE_COUPON" | "WITHDRAWAL_CARD";

/** Where each of them ends up. */
export const benefitRecords: Record<BenefitType, Records> = {
  WEB_SERIES_COUPON: seriesCouponRecords,
  FREE_COUPON: freeCouponRecords,
  WITHDRAWAL_CARD: cardRecords,
};

export const receiveFreeBenefit = (benefitType: BenefitType) =>
  httpPost("/api/v2/member/withdrawal-benefit/receive", { benefitType });
