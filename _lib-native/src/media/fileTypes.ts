/**
 * Sorts files into pictures, media and other files by the extension of their name alone; the
 * content is not read. The extension leads to a MIME type through one table, and the kind follows
 * from that type, helped by a short list of extensions whose type would mislead.
 */
export const UploadFileTypeImage = "IMAGE";
/** Sound and video. */
export const UploadFileTypeMedia = "MEDIA";
export const UploadFileTypeFile = "FILE";

export type UploadFileType =
  typeof UploadFileTypeImage | typeof UploadFileTypeMedia | typeof UploadFileTypeFile;

/**
 * The keys must be in lower case, because extensionOf lowers what it looks up: "A.JPG" is found as
 * "jpg".
 */
const mimeTypes = new Map([
  ["gif", "image/gif"],
  ["jpg", "image/jpeg"],
  ["jpeg", "image/jpeg"],
  ["png", "image/png"],
  ["svg", "image/svg+xml"],
  ["webp", "image/webp"],
  ["bmp", "image/bmp"],
  ["mp3", "audio/mpeg"],
  ["wav", "audio/wav"],
  ["m4a", "audio/m4a"],
  ["avi", "video/x-msvideo"],
  ["mp4", "video/mp4"],
  ["flv", "video/x-flv"],
  ["swf", "application/x-shockwave-flash"],
  ["rm", "application/vnd.rn-realmedia-vbr"],
  ["rmvb", "application/vnd.rn-realmedia-vbr"],
  ["mov", "video/quicktime"],
  ["zip", "application/zip"],
  ["rar", "application/vnd.rar"],
  ["7z", "application/x-7z-compressed"],
  ["doc", "application/msword"],
  ["docx", "application/vnd.openxmlformats-officedocument.wordprocessingml.document"],
  ["xls", "application/vnd.ms-excel"],
  ["xlsx", "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet"],
  ["ppt", "application/vnd.ms-powerpoint"],
  ["pptx", "application/vnd.openxmlformats-officedocument.presentationml.presentation"],
  ["pdf", "application/pdf"],
]);

/** Old film formats whose MIME type does not say that they are films. */
const mediaExtensions = ["swf", "rm", "rmvb"];

/** The text after the last dot; a name without one is its own extension. */
const extensionOf = (name: string) => name.slice(name.lastIndexOf(".") + 1).toLowerCase();

/**
 * Without a slash lastIndexOf gives -1, so the slice starts at 0 and the whole text comes back.
 */
export const getFileName = (uri: string) => uri.slice(uri.lastIndexOf("/") + 1);

export const getMimeType = (name: string) =>
  mimeTypes.get(extensionOf(name)) ?? "application/octet-stream";

export function getFileType(name: string | null | undefined): UploadFileType {
  // An empty or missing name counts as a picture.
  if (!name) return UploadFileTypeImage;
  const mimeType = getMimeType(name);
  if (mimeType.startsWith("image")) return UploadFileTypeImage;
  // "rmvb" has an application type and becomes media only through the list; "zip" matches neither
  // test and stays a plain file.
  return /^(audio|video)/.test(mimeType) || mediaExtensions.includes(extensionOf(name))
    ? UploadFileTypeMedia
    : UploadFileTypeFile;
}
