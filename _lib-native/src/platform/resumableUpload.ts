import type { DetailedError, OnSuccessPayload, UploadOptions } from "tus-js-client";

import { readForUpload, type LocalFile } from "./localFiles";

export type ResumableUploadOptions = UploadOptions;

/**
 * A lost connection is worth another try, also while the browser believes to be offline: the next
 * try may find it back. A refusal is not.
 */
function shouldRetry({ originalResponse }: DetailedError): boolean {
  const status = originalResponse?.getStatus() ?? 0;
  return status < 400 || status >= 500 || status === 409 || status === 423;
}

/** Sends a file so that a broken transfer goes on where it ended. */
export async function sendResumable(
  file: LocalFile,
  options: ResumableUploadOptions,
): Promise<Partial<OnSuccessPayload> | undefined> {
  const { Upload } = await import("tus-js-client");
  const source = (await readForUpload(file)) as Blob;
  return new Promise((resolve, reject) => {
    const handlers = { onSuccess: resolve, onError: reject };
    new Upload(source, { onShouldRetry: shouldRetry, ...options, ...handlers }).start();
  });
}
