import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from "expo-image-picker";
import { Platform } from "react-native";

import { cutSquare } from "./imageManipulator";
import { nameFile } from "./localFiles";
import { permissionAnswer, type PermissionAnswer } from "./permission";

export type MediaKind = "images" | "videos";

export interface PickedMedia {
  uri: string;
  /** In pixels; 0 where the system does not tell. */
  width: number;
  height: number;
  /** In bytes, where the system tells. */
  fileSize?: number;
  /** As the person knows the file. */
  fileName?: string;
  type?: "image" | "video";
  /** Of a video, in milliseconds, where the system tells. */
  duration?: number;
}

export interface PickOptions {
  /** The person cuts the picture to a square. */
  square?: boolean;
}

const load = () => import("expo-image-picker");

export async function requestLibraryPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestMediaLibraryPermissionsAsync());
}

export async function readLibraryPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getMediaLibraryPermissionsAsync());
}

export async function requestCameraPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestCameraPermissionsAsync());
}

export async function readCameraPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getCameraPermissionsAsync());
}

const screen = ({ square }: PickOptions) =>
  ({
    presentationStyle: "fullScreen",
    allowsEditing: square ?? false,
    ...(square && { aspect: [1, 1] }),
  }) as ImagePickerOptions;

/** Browsers tell the length in seconds, and of some videos that it is endless. */
function milliseconds(duration: number | null | undefined): number | undefined {
  const length = (duration ?? 0) * (Platform.OS === "web" ? 1000 : 1);
  return length > 0 && Number.isFinite(length) ? length : undefined;
}

async function described(asset: ImagePickerAsset, { square }: PickOptions): Promise<PickedMedia> {
  const { uri, fileName, type, width, height, fileSize, duration } = asset;
  const media: PickedMedia = {
    uri: await nameFile(uri, fileName ?? ""),
    width,
    height,
    fileSize,
    fileName: fileName ?? undefined,
    type: type ? (/video/i.test(type) ? "video" : "image") : undefined,
    duration: milliseconds(duration),
  };
  // Browsers have no page to cut on.
  if (!square || width === height) return media;
  const side = Math.min(width, height);
  const cut = await cutSquare(media.uri, width, height);
  return { ...media, uri: cut, width: side, height: side, fileSize: undefined };
}

const picked = ({ assets }: ImagePickerResult, options: PickOptions) =>
  Promise.all((assets ?? []).map((asset) => described(asset, options)));

/** Lets the person choose from the phone's library, in their order; empty when they turn back. */
export async function pickFromLibrary(
  mediaTypes: MediaKind[],
  limit = 1,
  options: PickOptions = {},
): Promise<PickedMedia[]> {
  const { launchImageLibraryAsync } = await load();
  const several = limit > 1;
  const result = await launchImageLibraryAsync({
    ...screen(options),
    mediaTypes,
    allowsMultipleSelection: several,
    orderedSelection: several,
    selectionLimit: limit,
  });
  return picked(result, options);
}

/** Opens the phone's camera app for one picture or video; empty when the person turns back. */
export async function takeWithCamera(
  kind: MediaKind,
  options: PickOptions = {},
): Promise<PickedMedia[]> {
  const { launchCameraAsync } = await load();
  return picked(await launchCameraAsync({ ...screen(options), mediaTypes: [kind] }), options);
}
