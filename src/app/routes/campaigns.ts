/*
 * Ties the names of the coupon, daily draw and annual report pages to modules imported on demand,
 * header titles and the params that callers may pass. Titles are functions, so a lookup through
 * strings or message runs when the title is asked for and not when this module loads. Two pages
 * also turn a param into an id; the others are known by name alone.
 */
import { loadable, message, strings } from "lib-native";

import { rewardButtons } from "../../areas/campaigns/coupons/rewardButtons";
import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DailyDraw: undefined;
      LotteryRecordList: undefined;
      RewardPage: undefined;
      RewardHistoryPage: undefined;
      /** From when on the coupons on sale can be used: "IMMEDIATELY" or "PRE_SALE". */
      BuyCouponPage: { couponType?: string } | undefined;
      BuyCouponRecordPage: undefined;
      ReceiveFreeCoupon: undefined;
      WebSeriesReceiveCoupon: { channel?: string } | undefined;
      AnnualBill: undefined;
      AnnualReportPreview: undefined;
      /** The web page hears whether a tap has led to it. */
      AnnualReportOther: { isClick?: boolean } | undefined;
    }
  }
}

/**
 * Fixed Thai text with the year 2567 in it, used by both annual report pages. It passes through
 * neither strings nor message, so it reads the same in every app language, and another year needs
 * an edit here.
 */
const reportTitle = () => "บิลประจำปี2567";

export const campaignRoutes = {
  DailyDraw: {
    screen: loadable(() => import("../../areas/campaigns/daily-draw/LotteryScreen")),
    title: () => message("wNSlUZ"),
  },
  LotteryRecordList: {
    screen: loadable(() => import("../../areas/campaigns/daily-draw/LotteryRecordListScreen")),
    title: () => message("5GcE8i"),
  },
  RewardPage: {
    screen: loadable(() => import("../../areas/campaigns/coupons/Reward")),
    title: () => message("7J14Nc"),
    options: { headerRight: rewardButtons },
  },
  RewardHistoryPage: {
    screen: loadable(() => import("../../areas/campaigns/coupons/CouponHistory")),
    // Same message id as RewardPage and BuyCouponPage, so the three titles read alike and change
    // together.
    title: () => message("7J14Nc"),
  },
  BuyCouponPage: {
    screen: loadable(() => import("../../areas/campaigns/buy-coupon/BuyCouponScreen")),
    title: () => message("7J14Nc"),
    // With no params or no couponType the id is the text "undefined", which makes one more page
    // beside those for "IMMEDIATELY" and "PRE_SALE".
    getId: ({ params }) => String(params?.couponType),
  },
  BuyCouponRecordPage: {
    screen: loadable(() => import("../../areas/campaigns/buy-coupon/RecordListScreen")),
    title: () => message("oHbqv+"),
  },
  ReceiveFreeCoupon: {
    screen: loadable(() => import("../../areas/campaigns/receive-coupon/ReceiveCouponScreen")),
    title: () => strings("member_free_coupon"),
  },
  WebSeriesReceiveCoupon: {
    screen: loadable(
      () => import("../../areas/campaigns/receive-coupon/WebSeriesReceiveCouponScreen"),
    ),
    title: () => message("eOdLjt"),
    // Calls that name no channel share the id "undefined".
    getId: ({ params }) => String(params?.channel),
  },
  AnnualBill: {
    screen: loadable(() => import("../../areas/campaigns/annual-bill/AnnualBillScreen")),
    title: () => strings("member_AnnualBill"),
  },
  AnnualReportPreview: {
    screen: loadable(() => import("../../areas/campaigns/annual-bill/AnnualReportPreview")),
    title: reportTitle,
  },
  AnnualReportOther: {
    screen: loadable(() => import("../../areas/campaigns/annual-bill/AnnualReportOtherScreen")),
    title: reportTitle,
  },
} satisfies RouteTable;
