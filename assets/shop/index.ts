// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const shopPictures = {
  /** Floating button: invite friends. */
  active_sidebar: require("./active_sidebar.png") as Picture,
  /** Opens the bill of the year. */
  annual_bill_index: require("./annual_bill_index.png") as Picture,
  /** Greets at the first start. The whole picture is one button. */
  auth_home_ad: require("./auth_home_ad.png") as Picture,
  /** A free coupon waits. The whole picture is one button. */
  coupon_618: require("./coupon_618.png") as Picture,
  /** Opens the invitation rewards. */
  home_spread_period_ad: require("./home_spread_period_ad.png") as Picture,
  /** Zero-price purchase. */
  index_navigation_1: require("./index_navigation_1.png") as Picture,
  /** Daily draw. */
  index_navigation_2_1: require("./index_navigation_2_1.png") as Picture,
  /** Invitation rewards. */
  index_navigation_4_1: require("./index_navigation_4_1.png") as Picture,
  /** A help article. */
  index_navigation_5: require("./index_navigation_5.png") as Picture,
  /** No product matches. */
  no_products: require("./no_products.png") as Picture,
  /** Nobody has written about the product yet. */
  no_reviews: require("./no_reviews.png") as Picture,
  /** Before a question about the product. */
  product_ask: require("./product_ask.png") as Picture,
  /** Before the amount of one instalment. */
  product_card: require("./product_card.png") as Picture,
  /** The product is no favourite yet. */
  product_collect: require("./product_collect.png") as Picture,
  /** The product is a favourite. */
  product_collected: require("./product_collected.png") as Picture,
  /** To the front page. */
  product_home: require("./product_home.png") as Picture,
  /** Share the product. */
  product_share: require("./product_share.png") as Picture,
  /** Four texts stand on its middle. The whole picture is one button. */
  repayment_reminder: require("./repayment_reminder.png") as Picture,
  /** Follows a link to all products of a group. */
  rightback: require("./rightback.png") as Picture,
  share_copy: require("./share_copy.png") as Picture,
  share_facebook: require("./share_facebook.png") as Picture,
  share_line: require("./share_line.png") as Picture,
  share_messenger: require("./share_messenger.png") as Picture,
  share_sms: require("./share_sms.png") as Picture,
  /** The front page's large picture where no advertisement is shown. */
  show_withdraw1: require("./show_withdraw1.png") as Picture,
  /** The front page's strip where no advertisement is shown. */
  show_withdraw2: require("./show_withdraw2.png") as Picture,
  /** Floating button: register. */
  signUp: require("./signUp.png") as Picture,
  /** Floating button: daily sign-in. */
  signin: require("./signin.png") as Picture,
};
