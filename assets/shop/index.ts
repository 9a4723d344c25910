// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const shopPictures = {
  /** Floating button: invite friends. */
  active_sidebar: sharp(require("./active_sidebar.png"), 3),
  /** Opens the bill of the year. */
  annual_bill_index: sharp(
    isZh ? require("./annual_bill_index-zh.png") : require("./annual_bill_index.png"),
    2,
  ),
  /** Greets at the first start. The whole picture is one button. */
  auth_home_ad: sharp(isZh ? require("./auth_home_ad-zh.png") : require("./auth_home_ad.png"), 2),
  /** A free coupon waits. The whole picture is one button. */
  coupon_618: sharp(isZh ? require("./coupon_618-zh.png") : require("./coupon_618.png"), 2),
  /** Opens the invitation rewards. */
  home_spread_period_ad: sharp(
    isZh ? require("./home_spread_period_ad-zh.png") : require("./home_spread_period_ad.png"),
    2,
  ),
  /** Zero-price purchase. */
  index_navigation_1: sharp(
    isZh ? require("./index_navigation_1-zh.png") : require("./index_navigation_1.png"),
    3,
  ),
  /** Daily draw. */
  index_navigation_2_1: sharp(
    isZh ? require("./index_navigation_2_1-zh.png") : require("./index_navigation_2_1.png"),
    3,
  ),
  /** Invitation rewards. */
  index_navigation_4_1: sharp(
    isZh ? require("./index_navigation_4_1-zh.png") : require("./index_navigation_4_1.png"),
    3,
  ),
  /** A help article. */
  index_navigation_5: sharp(
    isZh ? require("./index_navigation_5-zh.png") : require("./index_navigation_5.png"),
    3,
  ),
  /** No product matches. */
  no_products: sharp(require("./no_products.png"), 3),
  /** Nobody has written about the product yet. */
  no_reviews: sharp(require("./no_reviews.png"), 3),
  /** Before a question about the product. */
  product_ask: sharp(require("./product_ask.png"), 3),
  /** Before the amount of one instalment. */
  product_card: sharp(require("./product_card.png"), 3),
  /** The product is no favourite yet. */
  product_collect: sharp(require("./product_collect.png"), 3),
  /** The product is a favourite. */
  product_collected: sharp(require("./product_collected.png"), 3),
  /** To the front page. */
  product_home: sharp(require("./product_home.png"), 3),
  /** Share the product. */
  product_share: sharp(require("./product_share.png"), 3),
  /** Four texts stand on its middle. The whole picture is one button. */
  repayment_reminder: sharp(
    isZh ? require("./repayment_reminder-zh.png") : require("./repayment_reminder.png"),
    2,
  ),
  /** Follows a link to all products of a group. */
  rightback: sharp(require("./rightback.png"), 3),
  share_copy: sharp(require("./share_copy.png"), 3),
  /** Somebody's page: a cover, a face and a few lines. */
  share_facebook: sharp(require("./share_facebook.png"), 3),
  share_line: sharp(require("./share_line.png"), 3),
  /** Two bubbles: a chat. */
  share_messenger: sharp(require("./share_messenger.png"), 3),
  share_sms: sharp(require("./share_sms.png"), 3),
  /** The front page's large picture where no advertisement is shown. */
  show_withdraw1: sharp(
    isZh ? require("./show_withdraw1-zh.png") : require("./show_withdraw1.png"),
    2,
  ),
  /** The front page's strip where no advertisement is shown. */
  show_withdraw2: sharp(
    isZh ? require("./show_withdraw2-zh.png") : require("./show_withdraw2.png"),
    2,
  ),
  /** Floating button: register. */
  signUp: sharp(require("./signUp.png"), 3),
  /** Floating button: daily sign-in. */
  signin: sharp(require("./signin.png"), 3),
};
