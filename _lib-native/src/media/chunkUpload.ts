import { getAppConfig } from "../config/appConfig";
import { message } from "../i18n/texts";
import { isRecord, parseJson } from "../json/parseJson";
import type { LocalFile } from "../platform/localFiles";
import { sendResumable, type ResumableUploadOptions } from "../platform/resumableUpload";
import { readToken } from "../request/loginToken";
import type { Attachment } from "./attachment";
import { getFileName, getFileType, UploadFileTypeMedia } from "./fileTypes";
import { whileSent } from "./forgetFile";

export interface FileToUpload extends LocalFile {
  fileName?: string;
  type?: string;
}

/** A picture whose upload stands still for so long is given up; whoever waits for it can try again. */
const patience = 60_000;

/** The server may need long for a film that has arrived, and a second one would be published, too. */
const isFilm = ({ uri, fileName = uri, type }: FileToUpload) =>
  !!type?.startsWith("video") || getFileType(fileName) === UploadFileTypeMedia;

/**
 * Sends a file of any size and tells how the server keeps it. A broken connection is bridged by
 * five more tries, each of which goes on where the last one ended.
 */
export async function chunkUpload(
  sys: string,
  business: string,
  file: FileToUpload,
  options: ResumableUploadOptions = {},
): Promise<Attachment> {
  const result = await whileSent(file.uri, async () => {
    const token = await readToken();
    if (!token) throw new Error(message("P5+QQS"));
    return sendResumable(file, {
      endpoint: `${getAppConfig().serverUrl}/api/v2/attachment/upload`,
      retryDelays: [0, 500, 1000, 1500, 2000],
      headers: { Authorization: token },
      metadata: {
        filename: file.fileName ?? getFileName(file.uri).replace(/[#?].*$/s, ""),
        sys,
        business,
      },
      // Nobody comes back to an upload that was given up.
      storeFingerprintForResuming: false,
      patience: isFilm(file) ? undefined : patience,
      ...options,
    });
  });
  if (!result) throw new Error(message("Z3YCl6"));
  if (!result.lastResponse) throw new Error(message("yigiIN"));
  const attachment = parseJson(result.lastResponse.getHeader("x-tus-extra-json"), undefined);
  if (!isRecord(attachment)) throw new Error(message("d9S0DC"));
  return attachment as unknown as Attachment;
}
