import type { ImageEntry, NativeImages } from "lib-native";
import type { ImageSourcePropType } from "react-native";

export const creditTabImage: ImageSourcePropType = require("../../assets/app/icon.png");

export const nativeImages: NativeImages = {
  redPacketBackgroundImages: [],
  redPacketMenuIconImage: creditTabImage,
  defaultPosterImage: creditTabImage,
  videoPurchasedImage: creditTabImage,
  videoNewImage: creditTabImage,
  videoFreeImage: creditTabImage,
  videoSpecialOfferImage: creditTabImage,
  velkoReceiveImage: creditTabImage,
};

export const keyedImages: ImageEntry[] = [];
