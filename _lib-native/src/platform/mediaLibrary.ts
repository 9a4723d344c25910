import { permissionAnswer, type PermissionAnswer } from "./permission";

const load = () => import("expo-media-library");

/** To add to the library; looking at what is there is not asked for. */
export async function requestSavePermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestPermissionsAsync(true));
}

export async function saveToLibrary(fileUri: string): Promise<void> {
  await (await load()).Asset.create(fileUri);
}
