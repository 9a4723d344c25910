import { message } from "../../i18n/texts";
import { mayOpen, savings } from "../../media/mayOpen";
import { saveToLibrary } from "../../platform/mediaLibrary";
import { addToast } from "../../toast/toast";

export const requestPermission = () => mayOpen(savings, addToast);

/** Puts a file into the phone's library and tells whether it is there; a person hears of a failure. */
export async function saveToMediaLibrary(fileUri: string): Promise<boolean> {
  if (!fileUri || !(await requestPermission())) return false;
  try {
    await saveToLibrary(fileUri);
    return true;
  } catch {
    addToast(message("rsdepm"));
    return false;
  }
}

/**
 * The name that a film keeps in the cache. Addresses come from other people's phones: what could lead
 * out of the folder, or is no name for a file, gives way to one of our own.
 */
export function savedName(url: string): string {
  const path = url.replace(/[?#].*$/s, "");
  const name = path.slice(path.lastIndexOf("/") + 1);
  // The library goes by the extension, and refuses a film without one.
  if (/^[\w-][\w.-]{0,99}\.\w{1,5}$/.test(name)) return name;
  return `${Date.now()}${/\.\w{1,5}$/.exec(name)?.[0] ?? ".mp4"}`;
}
