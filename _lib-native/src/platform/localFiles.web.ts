import type { LocalFile, UploadPart } from "./localFiles";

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

export async function downloadToCache(url: string, name: string): Promise<string> {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`The download ended with status ${reply.status}.`);
  return nameFile(URL.createObjectURL(await reply.blob()), name);
}
