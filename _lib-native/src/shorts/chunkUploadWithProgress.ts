import { atom, useAtomValue } from "jotai";

import { cells } from "../cells/cells";
import { getAppConfig } from "../config/appConfig";
import { chunkUpload, type FileToUpload } from "../media/chunkUpload";
import type { ResumableUploadOptions } from "../platform/resumableUpload";

/** What the server makes of a short's film. */
export interface TusUploadResult {
  /** Without it the film has not been kept. */
  originalUrl?: string;
  coverUrl?: string;
  coverBlurHash?: string;
}

/** Whole percent of the newest upload; it stays where that ended. */
export const uploadProgressAtom = atom(0);

export function setUploadProgress(percent: number): Promise<void> {
  cells.set(uploadProgressAtom, percent);
  return Promise.resolve();
}
export const useUploadProgress = () => useAtomValue(uploadProgressAtom);

/** Sends the film of a new short, however large, and tells how far it is. */
export async function chunkUploadWithProgress(
  sys: string,
  business: string,
  file: FileToUpload,
  options: ResumableUploadOptions = {},
): Promise<TusUploadResult> {
  const kept: unknown = await chunkUpload(sys, business, file, {
    endpoint: `${getAppConfig().apiV4Url}/api/v4/member/tus/upload`,
    ...options,
    onProgress: (sent, total) => void setUploadProgress(Math.round((sent / total) * 100)),
  });
  return kept as TusUploadResult;
}
