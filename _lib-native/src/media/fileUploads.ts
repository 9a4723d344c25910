/*
 * Sends local files to the server as multipart forms and hands back what the reply holds. Each
 * upload builds its form with formOf and convertUriToFile and passes the caller's abort signal on.
 */
import { writeJpeg } from "../platform/imageManipulator";
import type { ApiEnvelope } from "../request/createHttpClient";
import { upload } from "../request/httpClient";
import { convertUriToFile } from "./convertUriToFile";
import { forgetFile } from "./forgetFile";
import { getFileName, getFileType, UploadFileTypeImage } from "./fileTypes";

interface StoredFile {
  url?: string;
}

/** The parts in the given order. */
export function formOf(parts: Record<string, unknown>): FormData {
  const form = new FormData();
  // The cast changes nothing at run time, so file parts reach append as they are.
  for (const [name, value] of Object.entries(parts)) form.append(name, value as string);
  return form;
}

export async function uploadFile(
  { uri, waterMaker }: { uri: string; waterMaker?: boolean },
  signal?: AbortSignal,
) {
  const form = formOf({
    fileType: getFileType(getFileName(uri)),
    waterMaker: String(waterMaker ?? false),
    file: convertUriToFile(uri),
  });
  const reply: ApiEnvelope<StoredFile> | undefined = await upload("/api/file/upload", form, {
    signal,
  });
  // A missing reply becomes an empty object, so callers can read its fields without a check for
  // undefined.
  return reply ?? {};
}

export interface BusinessFile {
  platform: string;
  business: string;
  uri: string;
}

export async function uploadFileByBusiness(
  { platform, business, uri }: BusinessFile,
  signal?: AbortSignal,
) {
  const form = formOf({ sys: platform, business, file: convertUriToFile(uri) });
  const reply: ApiEnvelope | undefined = await upload("/api/v2/attachment/file", form, { signal });
  return reply ?? {};
}

/**
 * Also the limit in attachmentSize, where a picture of 2160 by 4000 becomes 1080 by 2000.
 */
export const uploadWidth = 1080;
export const uploadQuality = 0.9;

/** Sends one picture, shrunk on request, and tells its address. */
export async function uploadPicture(
  uri: string,
  resize: boolean,
  signal?: AbortSignal,
): Promise<string | undefined> {
  const file = resize ? await writeJpeg(uri, uploadQuality, { width: uploadWidth }) : uri;
  try {
    const form = formOf({ file: convertUriToFile(file), fileType: UploadFileTypeImage });
    const reply = await upload<StoredFile | undefined>("/api/file/upload", form, { signal });
    return reply?.payload?.url;
  } finally {
    // Runs after success, failure and abort alike. Only the copy written for this upload goes;
    // without resize, file is the caller's own.
    if (resize) forgetFile(file);
  }
}
