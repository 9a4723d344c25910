import { deleteFile } from "../platform/localFiles";

/** How many transfers are reading a file. */
const readers = new Map<string, number>();
/** What goes as soon as nobody reads it any more. */
const unwanted = new Set<string>();

const remove = (uri: string) => void deleteFile(uri).catch(() => undefined);

/** Forgets a picture or film that nobody needs any more; one that is still on its way goes after that. */
export function forgetFile(uri: string): void {
  if (readers.has(uri)) unwanted.add(uri);
  else remove(uri);
}

/** Keeps a file at least until it has been sent, whatever becomes of the page that shows it. */
export async function whileSent<Result>(uri: string, send: () => Promise<Result>): Promise<Result> {
  readers.set(uri, (readers.get(uri) ?? 0) + 1);
  try {
    return await send();
  } finally {
    const others = readers.get(uri)! - 1;
    if (others) readers.set(uri, others);
    else {
      readers.delete(uri);
      if (unwanted.delete(uri)) remove(uri);
    }
  }
}
