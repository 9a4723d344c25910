// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const shellPictures = {
  /** Free episodes. */
  badge_free: sharp(isZh ? require("./badge_free-zh.png") : require("./badge_free.png"), 3),
  /** New episodes. */
  badge_new: sharp(isZh ? require("./badge_new-zh.png") : require("./badge_new.png"), 3),
  /** Bought episodes. */
  badge_purchased: sharp(require("./badge_purchased.png"), 3),
  /** Special offers: the screen writes the percentage over it. */
  badge_special_offer: sharp(require("./badge_special_offer.png"), 3),
  /** Messages about comments. */
  bell: sharp(require("./bell.png"), 3),
  /** Coupons. */
  coupon: sharp(require("./coupon.png"), 3),
  /** The credit tab at the foot of the screen. */
  credit_tab: sharp(require("./credit_tab.png"), 3),
  /** Floating button to the chat with customer service. */
  customerServiceChat: sharp(require("./customer-service-chat.png"), 3),
  /** Floating button to customer service outside the app. */
  customerServiceLine: sharp(require("./customer-service-line.png"), 3),
  /** Members without a picture. */
  defaultAvatar: sharp(require("./default-avatar.png"), 3),
  /** What was played last. */
  history: sharp(require("./history.png"), 3),
  /** A crown. */
  king: sharp(require("./king.png"), 3),
  /** Bought episodes. */
  purchased: sharp(require("./purchased.png"), 3),
  /** Cover of a red packet: lotus. Light texts stand on its middle. */
  red_packet_cover_1: sharp(require("./red_packet_cover_1.png"), 2),
  /** Cover of a red packet: elephant. Light texts stand on its middle. */
  red_packet_cover_2: sharp(require("./red_packet_cover_2.png"), 2),
  /** Cover of a red packet: coins. Light texts stand on its middle. */
  red_packet_cover_3: sharp(require("./red_packet_cover_3.png"), 2),
  /** Cover of a red packet: lanterns. Light texts stand on its middle. */
  red_packet_cover_4: sharp(require("./red_packet_cover_4.png"), 2),
  /** Cover of a red packet: marigolds. Light texts stand on its middle. */
  red_packet_cover_5: sharp(require("./red_packet_cover_5.png"), 2),
  /** Cover of a red packet: fish. Light texts stand on its middle. */
  red_packet_cover_6: sharp(require("./red_packet_cover_6.png"), 2),
  /** Cover of a red packet: pagodas. Light texts stand on its middle. */
  red_packet_cover_7: sharp(require("./red_packet_cover_7.png"), 2),
  /** Cover of a red packet: clouds. Light texts stand on its middle. */
  red_packet_cover_8: sharp(require("./red_packet_cover_8.png"), 2),
  /** Favourites. */
  star: sharp(require("./star.png"), 3),
  /** Coins. */
  velko: sharp(require("./velko.png"), 3),
  /** The page on which a newcomer collects coins: texts and a round button stand on its upper half. */
  velko_receive: sharp(require("./velko_receive.png"), 2),
  /** Stands for a video that has no picture of its own. */
  video_poster: sharp(require("./video_poster.png"), 2),
  /** Red-packet entries of a chat. */
  wallet: sharp(require("./wallet.png"), 3),
};
