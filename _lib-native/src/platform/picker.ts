import type { ImagePickerOptions, ImagePickerResult } from "expo-image-picker";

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
}

const load = () => import("expo-image-picker");

export async function requestLibraryPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestMediaLibraryPermissionsAsync());
}

export async function requestCameraPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestCameraPermissionsAsync());
}

export async function readCameraPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getCameraPermissionsAsync());
}

const fullScreen = { presentationStyle: "fullScreen", allowsEditing: false } as ImagePickerOptions;

async function picked({ assets }: ImagePickerResult): Promise<PickedMedia[]> {
  return Promise.all(
    (assets ?? []).map(async ({ uri, fileName, width, height, fileSize }) => ({
      uri: await nameFile(uri, fileName ?? ""),
      width,
      height,
      fileSize,
    })),
  );
}

/** Lets the person choose from the phone's library, in their order; empty when they turn back. */
export async function pickFromLibrary(mediaTypes: MediaKind[], limit = 1): Promise<PickedMedia[]> {
  const { launchImageLibraryAsync } = await load();
  const several = limit > 1;
  return picked(
    await launchImageLibraryAsync({
      ...fullScreen,
      mediaTypes,
      allowsMultipleSelection: several,
      orderedSelection: several,
      selectionLimit: limit,
    }),
  );
}

/** Opens the phone's camera app for one picture or video; empty when the person turns back. */
export async function takeWithCamera(kind: MediaKind): Promise<PickedMedia[]> {
  const { launchCameraAsync } = await load();
  return picked(await launchCameraAsync({ ...fullScreen, mediaTypes: [kind] }));
}
