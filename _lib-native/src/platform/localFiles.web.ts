import { untilGivenUp } from "./givenUp";
import type { DownloadOptions, LocalFile, UploadPart } from "./localFiles";

/** A form wants a file's bytes at once, and a browser's address gives them only later. */
const files = new Map<string, Blob>();

const read = async (uri: string) => (await fetch(uri)).blob();

/**
 * A browser's address of a file tells nothing about it. The one that comes back leads to the same
 * file and ends in a name with the file's extension, as on the phone.
 */
export async function nameFile(uri: string, name: string): Promise<string> {
  const file = await read(uri);
  const extension = /\.(\w+)$/.exec(name)?.[1] ?? file.type.replace(/^.*\//, "");
  const address = `${uri}#/${uri.replace(/^.*\//, "")}.${extension}`;
  files.set(address, file);
  return address;
}

export function filePart(uri: string, name: string, type: string): UploadPart {
  const file = files.get(uri);
  if (!file) throw new Error(`Pass ${uri} to nameFile first.`);
  return new File([file], name, { type });
}

export const memoryPart = (
  content: Uint8Array<ArrayBuffer>,
  name: string,
  type: string,
): UploadPart => new File([content], name, { type });

export const readForUpload = async ({ uri }: LocalFile): Promise<unknown> =>
  files.get(uri) ?? read(uri);

/** Passes a reply on and tells how much of it has come. */
function counted(reply: Response, onProgress: (share: number) => void): Response {
  const total = Number(reply.headers.get("content-length"));
  if (!total || !reply.body) return reply;
  let come = 0;
  const count = new TransformStream<Uint8Array, Uint8Array>({
    transform(piece, controller) {
      come += piece.length;
      // The size is that of the compressed reply.
      onProgress(Math.min(come / total, 1));
      controller.enqueue(piece);
    },
  });
  return new Response(reply.body.pipeThrough(count), {
    headers: { "content-type": reply.headers.get("content-type") ?? "" },
  });
}

export async function downloadToCache(
  url: string,
  name: string,
  { onProgress, signal }: DownloadOptions = {},
): Promise<string> {
  const download = async () => {
    const reply = await fetch(url, { signal });
    if (!reply.ok) throw new Error(`The download ended with status ${reply.status}.`);
    return (onProgress ? counted(reply, onProgress) : reply).blob();
  };
  const content = await untilGivenUp(signal, download, () => undefined);
  return nameFile(URL.createObjectURL(content), name);
}

export async function writeToCache(name: string, base64: string): Promise<string> {
  const content = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const file = new Blob([content]);
  const address = `${URL.createObjectURL(file)}#/${name}`;
  files.set(address, file);
  return address;
}

export async function deleteFile(uri: string): Promise<void> {
  files.delete(uri);
  URL.revokeObjectURL(uri.replace(/#.*$/s, ""));
}

/** What a browser holds for the app is in memory only. */
export async function deleteMedia(): Promise<void> {
  for (const uri of [...files.keys()]) await deleteFile(uri);
}
