import type { PermissionAnswer } from "./permission";

export const requestSavePermission = async (): Promise<PermissionAnswer> => "granted";

/** A browser saves as a download. */
export async function saveToLibrary(fileUri: string): Promise<void> {
  const link = document.createElement("a");
  link.href = fileUri;
  link.download = fileUri.replace(/^.*\//, "");
  link.click();
}
