import type { DetailedError, OnSuccessPayload, UploadOptions } from "tus-js-client";

import { GivenUp, untilGivenUp } from "./givenUp";
import { readForUpload, type LocalFile } from "./localFiles";

export interface ResumableUploadOptions extends UploadOptions {
  /** Stops the upload, its later tries included. */
  signal?: AbortSignal;
  /** An upload that has not moved for so many milliseconds is given up. */
  patience?: number;
}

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
  { signal, patience, ...options }: ResumableUploadOptions,
): Promise<Partial<OnSuccessPayload> | undefined> {
  const { Upload } = await import("tus-js-client");
  // Only the phone's kind can be closed, and has to be.
  const source = (await readForUpload(file)) as Blob & { close?: () => void };
  let upload: InstanceType<typeof Upload> | undefined;
  let isStuck = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isGivenUp = () => isStuck || signal?.aborted;
  const stop = () => void upload?.abort().catch(() => undefined);
  const run = () =>
    new Promise<Partial<OnSuccessPayload> | undefined>((resolve, reject) => {
      const giveUp = () => {
        isStuck = true;
        reject(new GivenUp());
        stop();
      };
      const watch = () => {
        clearTimeout(timer);
        if (patience !== undefined) timer = setTimeout(giveUp, patience);
      };
      upload = new Upload(source, {
        onShouldRetry: (error) => !isGivenUp() && shouldRetry(error),
        ...options,
        // The package forgets a stop that comes before its first request.
        async onBeforeRequest(request) {
          if (isGivenUp()) throw new GivenUp();
          await options.onBeforeRequest?.(request);
        },
        onProgress(sent, total) {
          watch();
          options.onProgress?.(sent, total);
        },
        onSuccess: resolve,
        onError: reject,
      });
      watch();
      upload.start();
    }).finally(() => clearTimeout(timer));
  return untilGivenUp(signal, run, stop).finally(() => source.close?.());
}
