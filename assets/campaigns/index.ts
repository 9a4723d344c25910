// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const campaignsPictures = {
  /** Heads the report of the year. */
  annualReport_self0: sharp(
    isZh ? require("./annualReport_self0-zh.png") : require("./annualReport_self0.png"),
    2,
  ),
  /** Who the member is. */
  annualReport_self1: sharp(
    isZh ? require("./annualReport_self1-zh.png") : require("./annualReport_self1.png"),
    2,
  ),
  /** Ends the report. */
  annualReport_self10: sharp(
    isZh ? require("./annualReport_self10-zh.png") : require("./annualReport_self10.png"),
    2,
  ),
  /** The credit limit. */
  annualReport_self2: sharp(
    isZh ? require("./annualReport_self2-zh.png") : require("./annualReport_self2.png"),
    2,
  ),
  /** What was done on credit. */
  annualReport_self3: sharp(
    isZh ? require("./annualReport_self3-zh.png") : require("./annualReport_self3.png"),
    2,
  ),
  /** Member cards. */
  annualReport_self4: sharp(
    isZh ? require("./annualReport_self4-zh.png") : require("./annualReport_self4.png"),
    2,
  ),
  /** Coupons for bills. */
  annualReport_self5: sharp(
    isZh ? require("./annualReport_self5-zh.png") : require("./annualReport_self5.png"),
    2,
  ),
  /** Coins. */
  annualReport_self6: sharp(
    isZh ? require("./annualReport_self6-zh.png") : require("./annualReport_self6.png"),
    2,
  ),
  /** What friends have brought. Its button opens the rewards. */
  annualReport_self7: sharp(
    isZh ? require("./annualReport_self7-zh.png") : require("./annualReport_self7.png"),
    2,
  ),
  /** Leads from the figures to what can be done with them. */
  annualReport_self8: sharp(
    isZh ? require("./annualReport_self8-zh.png") : require("./annualReport_self8.png"),
    2,
  ),
  /** Opens the way to share the report. */
  annualReport_self9: sharp(
    isZh ? require("./annualReport_self9-zh.png") : require("./annualReport_self9.png"),
    2,
  ),
  /** Opens the way to share the report, beside the way out of an overdue bill. */
  annualReport_self9_1: sharp(
    isZh ? require("./annualReport_self9_1-zh.png") : require("./annualReport_self9_1.png"),
    2,
  ),
  /** Opens the way out of an overdue bill. */
  annualReport_self9_2: sharp(
    isZh ? require("./annualReport_self9_2-zh.png") : require("./annualReport_self9_2.png"),
    2,
  ),
  /** Previews the report that is shared, with the credit limit in its pill and a button over the place for a tap. */
  annualReport_share_preview: sharp(
    isZh
      ? require("./annualReport_share_preview-zh.png")
      : require("./annualReport_share_preview.png"),
    2,
  ),
  /** The first day. */
  annual_bill_sharing1: sharp(
    isZh ? require("./annual_bill_sharing1-zh.png") : require("./annual_bill_sharing1.png"),
    2,
  ),
  /** Cash draws. */
  annual_bill_sharing2: sharp(
    isZh ? require("./annual_bill_sharing2-zh.png") : require("./annual_bill_sharing2.png"),
    2,
  ),
  /** What was saved. */
  annual_bill_sharing3: sharp(
    isZh ? require("./annual_bill_sharing3-zh.png") : require("./annual_bill_sharing3.png"),
    2,
  ),
  /** Coins. */
  annual_bill_sharing4: sharp(
    isZh ? require("./annual_bill_sharing4-zh.png") : require("./annual_bill_sharing4.png"),
    2,
  ),
  /** What friends have brought. */
  annual_bill_sharing5: sharp(
    isZh ? require("./annual_bill_sharing5-zh.png") : require("./annual_bill_sharing5.png"),
    2,
  ),
  /** Wishes for the new year. */
  annual_bill_sharing6: sharp(require("./annual_bill_sharing6.png"), 2),
  /** Asks for a review in the store. Its three buttons begin at 55, 70 and 85 % of its height. */
  appstory_evaluate: sharp(
    isZh ? require("./appstory_evaluate-zh.png") : require("./appstory_evaluate.png"),
    2,
  ),
  /** Gives a coupon for the bill of a cash draw. The whole picture is one button. */
  coupon_receive: sharp(
    isZh ? require("./coupon_receive-zh.png") : require("./coupon_receive.png"),
    2,
  ),
  /** Invites friends, at 15 baht for each. */
  index_header15_20260306: sharp(
    isZh ? require("./index_header15_20260306-zh.png") : require("./index_header15_20260306.png"),
    2,
  ),
  /** Invites friends, at 2 baht for each. */
  index_header2_20250415: sharp(
    isZh ? require("./index_header2_20250415-zh.png") : require("./index_header2_20250415.png"),
    2,
  ),
  /** Invites friends, at 3 baht for each. */
  index_header3_20250415: sharp(
    isZh ? require("./index_header3_20250415-zh.png") : require("./index_header3_20250415.png"),
    2,
  ),
  /** Invites friends, at 4 baht for each. */
  index_header4_20250415: sharp(
    isZh ? require("./index_header4_20250415-zh.png") : require("./index_header4_20250415.png"),
    2,
  ),
  /** Invites friends, at 5 baht for each. */
  index_header5_20250415: sharp(
    isZh ? require("./index_header5_20250415-zh.png") : require("./index_header5_20250415.png"),
    2,
  ),
  /** Invites friends. */
  index_header_20250311: sharp(
    isZh ? require("./index_header_20250311-zh.png") : require("./index_header_20250311.png"),
    2,
  ),
  /** Invites friends in January 2024. */
  index_header_activity: sharp(
    isZh ? require("./index_header_activity-zh.png") : require("./index_header_activity.png"),
    2,
  ),
  /** Invites friends in April 2024. */
  index_header_activity3: sharp(
    isZh ? require("./index_header_activity3-zh.png") : require("./index_header_activity3.png"),
    2,
  ),
  /** A prize: 500 coins. */
  lottery_500Velko: sharp(require("./lottery_500Velko.png"), 3),
  /** A prize: 3,000 baht more credit. */
  lottery_CreditLimit3000: sharp(
    isZh ? require("./lottery_CreditLimit3000-zh.png") : require("./lottery_CreditLimit3000.png"),
    3,
  ),
  /** A prize: 10 baht off a bill. */
  lottery_FreeCoupon10: sharp(
    isZh ? require("./lottery_FreeCoupon10-zh.png") : require("./lottery_FreeCoupon10.png"),
    3,
  ),
  /** A prize: 20 baht off a bill. */
  lottery_FreeCoupon20: sharp(
    isZh ? require("./lottery_FreeCoupon20-zh.png") : require("./lottery_FreeCoupon20.png"),
    3,
  ),
  /** A prize: 50 baht off a bill. */
  lottery_FreeCoupon50: sharp(
    isZh ? require("./lottery_FreeCoupon50-zh.png") : require("./lottery_FreeCoupon50.png"),
    3,
  ),
  /** A prize: a bill that is given back. */
  lottery_FullRefundWithdrawal: sharp(
    isZh
      ? require("./lottery_FullRefundWithdrawal-zh.png")
      : require("./lottery_FullRefundWithdrawal.png"),
    3,
  ),
  /** A prize: the member card for half a year. */
  lottery_HalfYearCard: sharp(
    isZh ? require("./lottery_HalfYearCard-zh.png") : require("./lottery_HalfYearCard.png"),
    3,
  ),
  /** A prize: the member card for a month. */
  lottery_MonthCard: sharp(
    isZh ? require("./lottery_MonthCard-zh.png") : require("./lottery_MonthCard.png"),
    3,
  ),
  /** A prize: a coupon for short dramas. */
  lottery_WebSeriesCoupon: sharp(
    isZh ? require("./lottery_WebSeriesCoupon-zh.png") : require("./lottery_WebSeriesCoupon.png"),
    3,
  ),
  /** A prize: half of a bill. */
  lottery_WithdrawbillPercent50: sharp(
    isZh
      ? require("./lottery_WithdrawbillPercent50-zh.png")
      : require("./lottery_WithdrawbillPercent50.png"),
    3,
  ),
  /** Holds the ten prizes of the daily draw around its button. */
  lottery_board: sharp(
    isZh ? require("./lottery_board-zh.png") : require("./lottery_board.png"),
    2,
  ),
  /** Starts a draw. */
  lottery_button: sharp(
    isZh ? require("./lottery_button-zh.png") : require("./lottery_button.png"),
    3,
  ),
  /** Heads the daily draw. */
  lottery_logo: sharp(isZh ? require("./lottery_logo-zh.png") : require("./lottery_logo.png"), 2),
  /** Tells what was won; the words come over it, and its lower part invites friends. */
  lottery_result: sharp(
    isZh ? require("./lottery_result-zh.png") : require("./lottery_result.png"),
    2,
  ),
  /** Shows that the next page comes up from below. */
  next2: sharp(require("./next2.png"), 3),
  /** No coupons of this kind. */
  no_coupons: sharp(require("./no_coupons.png"), 3),
  /** Shows a member with an overdue bill two ways out. The buttons stand where the app takes a tap. */
  recover_bg: sharp(isZh ? require("./recover_bg-zh.png") : require("./recover_bg.png"), 2),
  /** Offers to share the year. The button stands where the app takes a tap. */
  share_bg: sharp(isZh ? require("./share_bg-zh.png") : require("./share_bg.png"), 2),
  /** Gives a coupon for short dramas. The whole picture is one button. */
  web_series_coupon_receive: sharp(
    isZh
      ? require("./web_series_coupon_receive-zh.png")
      : require("./web_series_coupon_receive.png"),
    2,
  ),
};
