import type { ImageSourcePropType } from "react-native";

/** A phone picks among a picture's sizes by itself. */
export const sharp = (source: ImageSourcePropType, _largest: number): ImageSourcePropType => source;
