/*
 * Asks for permission, writes the picture to a cache file and passes that file to the library. A
 * refusal, a failed write and a failed save each end in a toast, as does success.
 */
import { message } from "../../i18n/texts";
import { writeToCache } from "../../platform/localFiles";
import { requestSavePermission, saveToLibrary } from "../../platform/mediaLibrary";
import { addToast } from "../../toast/toast";

/** Puts a picture, given as base64, among the phone's own. */
export async function saveCode(picture: string): Promise<void> {
  if ((await requestSavePermission()) !== "granted") return addToast(message("XeRBb2"));
  const file = await writeToCache(`${Date.now()}.png`, picture).catch(() => undefined);
  if (!file) return addToast(message("+T8gXn"));
  const isSaved = await saveToLibrary(file).then(
    () => true,
    () => false,
  );
  addToast(message(isSaved ? "yayxNj" : "rsdepm"));
}
