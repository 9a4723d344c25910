// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const shellPictures = {
  /** Free episodes. */
  badge_free: require("./badge_free.png") as Picture,
  /** New episodes. */
  badge_new: require("./badge_new.png") as Picture,
  /** Bought episodes. */
  badge_purchased: require("./badge_purchased.png") as Picture,
  /** Special offers: the screen writes the percentage over it. */
  badge_special_offer: require("./badge_special_offer.png") as Picture,
  /** Messages about comments. */
  bell: require("./bell.png") as Picture,
  /** Coupons. */
  coupon: require("./coupon.png") as Picture,
  /** The credit tab at the foot of the screen. */
  credit_tab: require("./credit_tab.png") as Picture,
  /** Floating button to the chat with customer service. */
  customerServiceChat: require("./customer-service-chat.png") as Picture,
  /** Floating button to customer service outside the app. */
  customerServiceLine: require("./customer-service-line.png") as Picture,
  /** Members without a picture. */
  defaultAvatar: require("./default-avatar.png") as Picture,
  /** What was played last. */
  history: require("./history.png") as Picture,
  /** A crown. */
  king: require("./king.png") as Picture,
  /** Bought episodes. */
  purchased: require("./purchased.png") as Picture,
  /** Cover of a red packet: lotus. Light texts stand on its middle. */
  red_packet_cover_1: require("./red_packet_cover_1.png") as Picture,
  /** Cover of a red packet: elephant. Light texts stand on its middle. */
  red_packet_cover_2: require("./red_packet_cover_2.png") as Picture,
  /** Cover of a red packet: coins. Light texts stand on its middle. */
  red_packet_cover_3: require("./red_packet_cover_3.png") as Picture,
  /** Cover of a red packet: lanterns. Light texts stand on its middle. */
  red_packet_cover_4: require("./red_packet_cover_4.png") as Picture,
  /** Cover of a red packet: marigolds. Light texts stand on its middle. */
  red_packet_cover_5: require("./red_packet_cover_5.png") as Picture,
  /** Cover of a red packet: fish. Light texts stand on its middle. */
  red_packet_cover_6: require("./red_packet_cover_6.png") as Picture,
  /** Cover of a red packet: pagodas. Light texts stand on its middle. */
  red_packet_cover_7: require("./red_packet_cover_7.png") as Picture,
  /** Cover of a red packet: clouds. Light texts stand on its middle. */
  red_packet_cover_8: require("./red_packet_cover_8.png") as Picture,
  /** Favourites. */
  star: require("./star.png") as Picture,
  /** Coins. */
  velko: require("./velko.png") as Picture,
  /** The page on which a newcomer collects coins: texts and a round button stand on its upper half. */
  velko_receive: require("./velko_receive.png") as Picture,
  /** Stands for a video that has no picture of its own. */
  video_poster: require("./video_poster.png") as Picture,
  /** Red-packet entries of a chat. */
  wallet: require("./wallet.png") as Picture,
};
