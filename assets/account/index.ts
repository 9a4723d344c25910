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
  /** Opens the invitation rewards. */
  user_spread_period_ad: sharp(
    isZh ? require("./user_spread_period_ad-zh.png") : require("./user_spread_period_ad.png"),
    2,
  ),
};
