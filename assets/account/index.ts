// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const accountPictures = {
  /** Receiver addresses. */
  adr_icon: require("./adr_icon.png") as Picture,
  /** Asks the member to get verified. The whole picture is one button. */
  auth_login: require("./auth_login.png") as Picture,
  /** The same during the 11.11 campaign. */
  auth_login_active: require("./auth_login_active.png") as Picture,
  /** To the cart. */
  cart: require("./cart.png") as Picture,
  /** Customer service. */
  cus_icon: require("./cus_icon.png") as Picture,
  /** The member at the top of the page, who has no picture of his own. */
  defaultAvatar: require("./default-avatar.png") as Picture,
  /** Orders that wait for payment. */
  delay_pay: require("./delay_pay.png") as Picture,
  /** Orders on their way. */
  delay_receipt: require("./delay_receipt.png") as Picture,
  /** Orders that wait for shipment. */
  delay_ship: require("./delay_ship.png") as Picture,
  /** Help centre. */
  help_icon: require("./help_icon.png") as Picture,
  /** Invite friends. */
  invi_icon: require("./invi_icon.png") as Picture,
  /** Cash rewards. */
  invite_rewards: require("./invite_rewards.png") as Picture,
  /** Follows the member's name. */
  level: require("./level.png") as Picture,
  /** Rewards that grow with the number of friends invited. */
  level_reward_ad: require("./level_reward_ad.png") as Picture,
  /** The app's logo at the top of a card. */
  logo: require("./logo.png") as Picture,
  /** Opens the daily draw. A still picture. */
  lottery_title: require("./lottery_title.png") as Picture,
  /** Reward for each newcomer whom the member invites. */
  new_user_ad: require("./new_user_ad.png") as Picture,
  /** Change the password. */
  pass_icon: require("./pass_icon.png") as Picture,
  /** Under the credit box: what coins are good for. */
  point_index: require("./point_index.png") as Picture,
  /** Coins. */
  points: require("./points.png") as Picture,
  /** Coupons. */
  reword_icon: require("./reword_icon.png") as Picture,
  /** Opens the invitation rewards. */
  user_spread_period_ad: require("./user_spread_period_ad.png") as Picture,
};
