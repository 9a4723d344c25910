import type { PermissionAnswer } from "./permission";

const granted = async (): Promise<PermissionAnswer> => "granted";

/** A browser saves by downloads and shows what the person picks; there is nothing to ask for. */
export const readSavePermission = granted;
export const requestSavePermission = granted;
export const readAlbumPermission = granted;
export const requestAlbumPermission = granted;

/** A browser saves as a download. */
export async function saveToLibrary(fileUri: string): Promise<void> {
  const link = document.createElement("a");
  link.href = fileUri;
  link.download = fileUri.replace(/^.*\//, "");
  link.click();
}

/** No page can look at what the person has not picked. */
export const newestPhoto = async (_albumTitle: string): Promise<string | undefined> => undefined;
