import { message } from "../i18n/texts";
import { downloadToCache, type DownloadOptions } from "../platform/localFiles";
import { saveToLibrary } from "../platform/mediaLibrary";
import { addToast } from "../toast/toast";
import { getFileType } from "./fileTypes";
import { mayOpen, savings } from "./mayOpen";

/**
 * A short name for the cache. An address comes from outside: what could lead out of the folder, or
 * hide the extension that the library goes by, gives way to a name of our own.
 */
export function cacheName(url: string): string {
  const name = url.slice(url.lastIndexOf("/") + 1).slice(-9);
  if (/^[\w-][\w.-]*$/.test(name)) return name;
  const extension = /\.\w+$/.exec(url.replace(/[?#].*$/s, ""))?.[0] ?? "";
  return `${Date.now()}${extension}`;
}

/** A picture or video whose upload has not ended is still known by its place on the phone. */
const isOnPhone = (url: string) => url.startsWith("file:") && getFileType(url) !== "FILE";

/** Saves a picture or video into the phone's library. Giving it up is a rejection. */
export async function downloadFile(url: string, options?: DownloadOptions): Promise<void> {
  if (!(await mayOpen(savings, addToast))) return;
  await saveToLibrary(isOnPhone(url) ? url : await downloadToCache(url, cacheName(url), options));
  addToast(message("TKvT+3"));
}
