// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const accountPictures = {
  /** Receiver addresses. */
  adr_icon: sharp(require("./adr_icon.png"), 3),
  /** Asks the member to get verified. The whole picture is one button. */
  auth_login: sharp(isZh ? require("./auth_login-zh.png") : require("./auth_login.png"), 2),
  /** The same during the 11.11 campaign. */
  auth_login_active: sharp(
    isZh ? require("./auth_login_active-zh.png") : require("./auth_login_active.png"),
    2,
  ),
  /** To the cart. */
  cart: sharp(require("./cart.png"), 3),
  /** Customer service. */
  cus_icon: sharp(require("./cus_icon.png"), 3),
  /** The member at the top of the page, who has no picture of his own. */
  defaultAvatar: sharp(require("./default-avatar.png"), 3),
  /** Orders that wait for payment. */
  delay_pay: sharp(require("./delay_pay.png"), 3),
  /** Orders on their way. */
  delay_receipt: sharp(require("./delay_receipt.png"), 3),
  /** Orders that wait for shipment. */
  delay_ship: sharp(require("./delay_ship.png"), 3),
  /** Help centre. */
  help_icon: sharp(require("./help_icon.png"), 3),
  /** Invite friends. */
  invi_icon: sharp(require("./invi_icon.png"), 3),
  /** Cash rewards. */
  invite_rewards: sharp(require("./invite_rewards.png"), 3),
  /** Follows the member's name. */
  level: sharp(require("./level.png"), 3),
  /** Rewards that grow with the number of friends invited. */
  level_reward_ad: sharp(
    isZh ? require("./level_reward_ad-zh.png") : require("./level_reward_ad.png"),
    2,
  ),
  /** The app's logo at the top of a card. */
  logo: sharp(require("./logo.png"), 3),
  /** Opens the daily draw. A still picture. */
  lottery_title: sharp(
    isZh ? require("./lottery_title-zh.png") : require("./lottery_title.png"),
    2,
  ),
  /** Reward for each newcomer whom the member invites. */
  new_user_ad: sharp(isZh ? require("./new_user_ad-zh.png") : require("./new_user_ad.png"), 2),
  /** Change the password. */
  pass_icon: sharp(require("./pass_icon.png"), 3),
  /** Under the credit box: what coins are good for. */
  point_index: sharp(isZh ? require("./point_index-zh.png") : require("./point_index.png"), 2),
  /** Coins. */
  points: sharp(require("./points.png"), 3),
  /** Coupons. */
  reword_icon: sharp(require("./reword_icon.png"), 3),
  /** A week of check-ins, over the edge of the card. */
  signin_calendar: sharp(
    isZh ? require("./signin_calendar-zh.png") : require("./signin_calendar.png"),
    2,
  ),
  /** Over the invitation to share the link. */
  signin_checked: sharp(require("./signin_checked.png"), 2),
  /** Fills the daily check-in. */
  signin_ground: sharp(require("./signin_ground.png"), 2),
  /** The title over the daily check-in. */
  signin_header: sharp(
    isZh ? require("./signin_header-zh.png") : require("./signin_header.png"),
    2,
  ),
  /** Invites friends, at 15 baht for each. */
  signin_invite_15: sharp(
    isZh ? require("./signin_invite_15-zh.png") : require("./signin_invite_15.png"),
    2,
  ),
  /** Invites friends, at 2 baht for each. */
  signin_invite_2: sharp(
    isZh ? require("./signin_invite_2-zh.png") : require("./signin_invite_2.png"),
    2,
  ),
  /** Invites friends, at 3 baht for each. */
  signin_invite_3: sharp(
    isZh ? require("./signin_invite_3-zh.png") : require("./signin_invite_3.png"),
    2,
  ),
  /** Invites friends, at 4 baht for each. */
  signin_invite_4: sharp(
    isZh ? require("./signin_invite_4-zh.png") : require("./signin_invite_4.png"),
    2,
  ),
  /** Invites friends, at 5 baht for each. */
  signin_invite_5: sharp(
    isZh ? require("./signin_invite_5-zh.png") : require("./signin_invite_5.png"),
    2,
  ),
  /** Invites friends while the campaign of 11 November runs. */
  signin_invite_double11: sharp(
    isZh ? require("./signin_invite_double11-zh.png") : require("./signin_invite_double11.png"),
    2,
  ),
  /** Invites friends, whatever they bring at the time. */
  signin_invite_new: sharp(
    isZh ? require("./signin_invite_new-zh.png") : require("./signin_invite_new.png"),
    2,
  ),
  /** More coins for each day in a row. */
  signin_rules: sharp(isZh ? require("./signin_rules-zh.png") : require("./signin_rules.png"), 2),
  /** The same, and twice as many after the verification. */
  signin_rules_unverified: sharp(
    isZh ? require("./signin_rules_unverified-zh.png") : require("./signin_rules_unverified.png"),
    2,
  ),
  /** The check-in has brought coins; texts stand on its lower part. */
  signin_success: sharp(require("./signin_success.png"), 2),
  /** Asks the member to get verified. The whole picture is one button. */
  signin_verify_ad: sharp(
    isZh ? require("./signin_verify_ad-zh.png") : require("./signin_verify_ad.png"),
    2,
  ),
  /** Opens the invitation rewards. */
  user_spread_period_ad: sharp(
    isZh ? require("./user_spread_period_ad-zh.png") : require("./user_spread_period_ad.png"),
    2,
  ),
};
