import { permissionAnswer, type PermissionAnswer } from "./permission";

const load = () => import("expo-media-library");

export async function readSavePermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getPermissionsAsync(true));
}

/** To add to the library; looking at what is there is not asked for. */
export async function requestSavePermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestPermissionsAsync(true));
}

/** To look at what is there without the system's own picker. */
export async function readAlbumPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getPermissionsAsync(false, ["photo", "video"]));
}

export async function requestAlbumPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestPermissionsAsync(false, ["photo", "video"]));
}

export async function saveToLibrary(fileUri: string): Promise<void> {
  await (await load()).Asset.create(fileUri);
}

/** The address of the newest photo in the album of this name, or of all where there is no such album. */
export async function newestPhoto(albumTitle: string): Promise<string | undefined> {
  const { Album, AssetField, MediaType, Query } = await load();
  const album = await Album.get(albumTitle);
  const photos = new Query()
    .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
    .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
    .limit(1);
  const [newest] = await (album ? photos.album(album) : photos).exe();
  return newest?.getUri();
}
