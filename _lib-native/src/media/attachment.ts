/** A file that the server keeps. */
export interface Attachment {
  id: string;
  /** The file as it was stored, and its renditions. */
  url: string;
  urlSmall?: string;
  urlMiddle?: string;
  urlBig?: string;
  blurHash?: string;
  width?: number;
  height?: number;
  type?: string;
}

/** What the later upload of a chat's picture, video or recording needs. */
export interface UploadParams {
  uri: string;
  imageWidth?: number;
  imageHeight?: number;
  platform: string;
  business: string;
  /** The JPEG quality of a picture. */
  compress?: number;
  uploadType: "IMAGE" | "VIDEO" | "AUDIO";
}

/** A picture, video or recording that waits on the phone, in the form of a chat message's body. */
export interface PendingMediaItem {
  C: "P" | "V" | "A";
  P?: string;
  V?: string;
  A?: string;
  /** The length of a recording in whole seconds. */
  L?: number;
  /** The item's `UploadParams` as JSON. */
  T: string;
}
