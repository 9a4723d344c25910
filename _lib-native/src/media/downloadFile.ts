import { message } from "../i18n/texts";
import { downloadToCache, type DownloadOptions } from "../platform/localFiles";
import { saveToLibrary } from "../platform/mediaLibrary";
import { addToast } from "../toast/toast";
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

/** Saves a server's picture or video into the phone's library. Giving it up is a rejection. */
export async function downloadFile(url: string, options?: DownloadOptions): Promise<void> {
  if (!(await mayOpen(savings, addToast))) return;
  await saveToLibrary(await downloadToCache(url, cacheName(url), options));
  addToast(message("TKvT+3"));
}
