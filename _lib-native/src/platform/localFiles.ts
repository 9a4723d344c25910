import { untilGivenUp } from "./givenUp";

export interface LocalFile {
  uri: string;
}

/** What a multipart form takes for a file. */
export interface UploadPart {
  uri?: string;
  name: string;
  type: string;
}

/** The address under which the app knows a new file; on the phone it ends in the file's name. */
export const nameFile = async (uri: string, _name: string): Promise<string> =>
  uri.startsWith("/") ? `file://${uri}` : uri;

async function openFile(uri: string) {
  const { File } = await import("expo-file-system");
  return new File(uri);
}

/** The phone's requests take for a file whatever has a name, a type and its bytes. */
export function filePart(uri: string, name: string, type: string): UploadPart {
  return Object.assign({ uri, name, type }, { bytes: async () => (await openFile(uri)).bytes() });
}

export function memoryPart(content: Uint8Array<ArrayBuffer>, name: string, type: string) {
  return Object.assign({ name, type }, { bytes: async () => content }) as UploadPart;
}

/**
 * What the resumable upload reads. It could open the address itself, but would then leave the whole
 * file in memory: whoever has sent this one closes it.
 */
export const readForUpload = ({ uri }: LocalFile): Promise<unknown> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = "blob";
    request.onload = () => resolve(request.response);
    request.onerror = () => reject(new Error(`Cannot read ${uri}`));
    request.open("GET", uri);
    request.send();
  });

export interface DownloadOptions {
  /** Told from 0 to 1, where the server names the size. */
  onProgress?: (share: number) => void;
  /** Gives the download up; nothing of it stays. */
  signal?: AbortSignal;
}

/** Fetches a file into the cache, in place of one of the same name. An error page is a failure. */
export async function downloadToCache(
  url: string,
  name: string,
  { onProgress, signal }: DownloadOptions = {},
): Promise<string> {
  const { File, Paths } = await import("expo-file-system");
  const target = new File(Paths.cache, name);
  const task = File.createDownloadTask(url, target, {
    onProgress({ bytesWritten, totalBytes }) {
      if (totalBytes > 0 && !signal?.aborted) onProgress?.(bytesWritten / totalBytes);
    },
  });
  try {
    await untilGivenUp(
      signal,
      () => task.downloadAsync(),
      () => task.cancel(),
    );
    return target.uri;
  } catch (error) {
    await deleteFile(target.uri);
    throw error;
  }
}

/** Writes a file that is given as base64 into the cache. */
export async function writeToCache(name: string, base64: string): Promise<string> {
  const { File, Paths } = await import("expo-file-system");
  const file = new File(Paths.cache, name);
  file.write(base64, { encoding: "base64" });
  return file.uri;
}

/** Forgets a file of the app's own; one that is gone already is no failure. */
export async function deleteFile(uri: string): Promise<void> {
  const file = await openFile(uri);
  if (file.exists) file.delete();
}

/** Where the picker, the picture tools, the recorder and the app's own camera leave their files. */
const mediaNames = /^(ImagePicker|ImageManipulator|Audio|VisionCamera_.*|nitro_image_.*)$/;

/** Forgets whatever was picked, taken, filmed, recorded or written anew; downloads stay. */
export async function deleteMedia(): Promise<void> {
  const { Paths } = await import("expo-file-system");
  for (const entry of Paths.cache.list().filter(({ name }) => mediaNames.test(name))) {
    try {
      entry.delete();
    } catch {
      // One that cannot go now does so next time, and keeps no other.
    }
  }
}
