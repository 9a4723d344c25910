import { untilGivenUp } from "../platform/givenUp";
import { writeJpeg, type JpegSize } from "../platform/imageManipulator";
import { takeTurns } from "../platform/takeTurns";
import type { Attachment, UploadParams } from "./attachment";
import { chunkUpload } from "./chunkUpload";
import { getFileName } from "./fileTypes";
import { forgetFile } from "./forgetFile";
import { uploadQuality, uploadWidth } from "./fileUploads";

/** A file that the server keeps, or an empty record where the upload failed or was stopped. */
export type UploadedAttachment = Partial<Attachment>;

async function uploadAsItIs(uri: string, sys: string, business: string, signal?: AbortSignal) {
  const sent = chunkUpload(sys, business, { fileName: getFileName(uri), uri }, { signal });
  return sent.catch((): UploadedAttachment => ({}));
}

/** Only what is too wide and too high shrinks; undefined keeps the picture's own size. */
export function attachmentSize(width: number, height: number): JpegSize | undefined {
  if (width <= uploadWidth || height <= 1920) return undefined;
  return { width: uploadWidth, height: Math.ceil((uploadWidth * height) / width) };
}

export async function uploadPictureByBusiness(
  uri: string,
  width: number,
  height: number,
  sys: string,
  business: string,
  quality: number,
  signal?: AbortSignal,
): Promise<UploadedAttachment> {
  const file = await writeJpeg(uri, quality, attachmentSize(width, height));
  return uploadAsItIs(file, sys, business, signal).finally(() => forgetFile(file));
}

/** The phone holds a whole video in memory while it sends it. */
const videoInTurn = takeTurns(2);

export const uploadVideoByBusiness: typeof uploadAsItIs = (uri, sys, business, signal) =>
  untilGivenUp(
    signal,
    () => videoInTurn(() => uploadAsItIs(uri, sys, business, signal)),
    // One that still waits ends as soon as its turn has come.
    () => undefined,
  ).catch(() => ({}));

export const uploadVoice = uploadAsItIs;

/** Sends what a chat message waits for; nothing comes back for a kind that nobody knows. */
export async function uploadAttachment(
  params: UploadParams,
  signal?: AbortSignal,
): Promise<UploadedAttachment | undefined> {
  const { uri, platform, business, uploadType } = params;
  switch (uploadType) {
    case "IMAGE": {
      const { imageWidth = 0, imageHeight = 0, compress = uploadQuality } = params;
      return uploadPictureByBusiness(
        uri,
        imageWidth,
        imageHeight,
        platform,
        business,
        compress,
        signal,
      );
    }
    case "VIDEO":
      return uploadVideoByBusiness(uri, platform, business, signal);
    case "AUDIO":
      return uploadVoice(uri, platform, business, signal);
    default:
      return undefined;
  }
}
