/*
 * Keeps the registered pictures in two shared cells: one record with fixed names, and one list
 * searched by key. Each setter replaces the whole of what was there. The getters read the value of
 * the moment and do not subscribe, so a component that calls one is not redrawn by a later set.
 */
import { atom } from "jotai";
import type { ImageSourcePropType } from "react-native";

import { cells } from "../cells/cells";

/** The edition's own pictures, which start-up registers for the library. */
export interface NativeImages {
  redPacketBackgroundImages: ImageSourcePropType[];
  redPacketMenuIconImage: ImageSourcePropType;
  defaultPosterImage: ImageSourcePropType;
  videoPurchasedImage: ImageSourcePropType;
  videoNewImage: ImageSourcePropType;
  videoFreeImage: ImageSourcePropType;
  videoSpecialOfferImage: ImageSourcePropType;
  velkoReceiveImage: ImageSourcePropType;
}

export interface ImageEntry {
  key: string;
  source: ImageSourcePropType;
}

const nativeImagesAtom = atom<NativeImages | undefined>(undefined);
const imageDataAtom = atom<ImageEntry[]>([]);

export const setNativeImages = (images: NativeImages) => cells.set(nativeImagesAtom, images);
export const getNativeImages = () => cells.get(nativeImagesAtom);

export const setImageData = (images: ImageEntry[]) => cells.set(imageDataAtom, images);
/**
 * With a key entered twice the first entry wins; an unknown key gives undefined.
 */
export const getImages = (key: string) =>
  cells.get(imageDataAtom).find((image) => image.key === key)?.source;
