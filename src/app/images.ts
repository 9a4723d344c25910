/*
 * Sorts the pictures of two asset tables into the forms in which they are looked up: one for the
 * tab bar, a record with a fixed name for each use, and a list of keys with their sources. Bank
 * pictures enter the list by themselves, so a new one needs no line here.
 */
import type { ImageEntry, NativeImages } from "lib-native";

import { bankPictures } from "../../assets/bank";
import { shellPictures } from "../../assets/shell";

export const creditTabImage = shellPictures.credit_tab;

/**
 * A new cover belongs at the end of the red packets' list. Put first, it would take position 0
 * from red_packet_cover_3 and shift all the others by one.
 */
export const nativeImages: NativeImages = {
  // A red packet names its cover by the position here: packets already sent rely on this order.
  redPacketBackgroundImages: [
    shellPictures.red_packet_cover_3,
    shellPictures.red_packet_cover_4,
    shellPictures.red_packet_cover_5,
    shellPictures.red_packet_cover_8,
    shellPictures.red_packet_cover_2,
    shellPictures.red_packet_cover_6,
    shellPictures.red_packet_cover_7,
    shellPictures.red_packet_cover_1,
  ],
  redPacketMenuIconImage: shellPictures.wallet,
  defaultPosterImage: shellPictures.video_poster,
  videoPurchasedImage: shellPictures.badge_purchased,
  videoNewImage: shellPictures.badge_new,
  videoFreeImage: shellPictures.badge_free,
  videoSpecialOfferImage: shellPictures.badge_special_offer,
  velkoReceiveImage: shellPictures.velko_receive,
};

/**
 * Keys should stay unique across the fixed entries and the bank files, as a search by key stops at
 * the first match.
 */
export const keyedImages: ImageEntry[] = [
  { key: "default-avatar", source: shellPictures.defaultAvatar },
  { key: "king", source: shellPictures.king },
  { key: "coupon", source: shellPictures.coupon },
  { key: "velko", source: shellPictures.velko },
  { key: "star", source: shellPictures.star },
  { key: "bell", source: shellPictures.bell },
  { key: "history", source: shellPictures.history },
  { key: "purchased", source: shellPictures.purchased },
  // The server names a bank's mark by the file's name.
  ...Object.entries(bankPictures).map(([key, source]) => ({ key, source })),
  { key: "customer-service-chat", source: shellPictures.customerServiceChat },
  { key: "customer-service-line", source: shellPictures.customerServiceLine },
];
