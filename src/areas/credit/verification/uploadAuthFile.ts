import { convertUriToFile, getFileName, getFileType, upload, whileSent } from "lib-native";

import type { AuthReply } from "./rejectionQueries";

export interface StoredAuthFile {
  url?: string;
  /** So many bytes have reached the server. */
  fileSize?: number;
}

/** Sends a photo or the video of the face; its address then goes into the application. */
export async function uploadAuthFile({
  uri,
  waterMaker = false,
}: {
  uri: string;
  waterMaker?: boolean;
}) {
  const form = new FormData();
  form.append("fileType", getFileType(getFileName(uri)));
  form.append("waterMaker", String(waterMaker));
  form.append("file", convertUriToFile(uri) as unknown as Blob);
  const reply = await whileSent(uri, () => upload("/api/member/authInfo/file", form));
  return reply as unknown as AuthReply<StoredAuthFile>;
}
