/*
 * Turns pictures, videos and recordings on the phone into pending chat items; nothing is uploaded
 * here. Each item keeps the local address under the key that its C names, and in T the JSON that a
 * later upload needs. Both functions that open the library or the camera ask sendMessageStatus
 * first and mayOpen second, and stop if either refuses.
 */
import { message } from "../i18n/texts";
import { sendMessageStatus, type MessageTarget } from "../messenger/requests/sendMessageStatus";
import { showAlert } from "../platform/alert";
import { pickFromLibrary, takeWithCamera, type PickedMedia } from "../platform/picker";
import type { PendingMediaItem, UploadParams } from "./attachment";
import { getFileType } from "./fileTypes";
import { uploadQuality } from "./fileUploads";
import { camera, library, mayOpen, type Notify } from "./mayOpen";

type TakeItems = (items: PendingMediaItem[]) => void;

const mostFiles = 9;
/**
 * In bytes, 52,428,800. A video of exactly this size still passes, and so does one whose size the
 * picker does not tell.
 */
const largestVideo = 50 * 1048576;

function pictureItem(
  { uri, width, height }: PickedMedia,
  platform: string,
  business: string,
): PendingMediaItem {
  const params: UploadParams = {
    uri,
    imageWidth: width,
    imageHeight: height,
    platform,
    business,
    compress: uploadQuality,
    uploadType: "IMAGE",
  };
  return { C: "P", P: uri, T: JSON.stringify(params) };
}

/** A video from the library or from the app's own recorder. */
export function videoItem(uri: string, platform: string, business: string): PendingMediaItem {
  const params: UploadParams = {
    uri,
    platform,
    business,
    compress: uploadQuality,
    uploadType: "VIDEO",
  };
  return { C: "V", V: uri, T: JSON.stringify(params) };
}

/** A voice recording, its length in whole seconds. */
export function getAudioInfo(
  uri: string,
  length: number,
  platform: string,
  business: string,
): PendingMediaItem {
  const params: UploadParams = { uri, platform, business, uploadType: "AUDIO" };
  return { C: "A", A: uri, L: length, T: JSON.stringify(params) };
}

/** Each video that is too large gets an alert of its own, and none of the pick is handed on. */
export async function chooseImagesUpload(
  roster: MessageTarget | null | undefined,
  takeItems: TakeItems,
  notify: Notify,
  platform: string,
  business: string,
): Promise<void> {
  if (!sendMessageStatus(roster) || !(await mayOpen(library, notify))) return;

  const items: PendingMediaItem[] = [];
  let refused = false;
  for (const media of await pickFromLibrary(["images", "videos"], mostFiles)) {
    const type = getFileType(media.uri);
    if (type === "IMAGE") items.push(pictureItem(media, platform, business));
    // Pictures are done by now; files that are neither picture nor media are left out without an
    // alert.
    if (type !== "MEDIA") continue;
    if ((media.fileSize ?? 0) <= largestVideo) items.push(videoItem(media.uri, platform, business));
    else {
      // The loop goes on after a refusal, so that later videos are checked as well.
      refused = true;
      showAlert(message("5tNImB"), message("mOeaXQ"), [{ text: message("6Ql6i3") }]);
    }
  }
  if (refused || items.length === 0) return;
  // The picker was given the same limit; this catches a pick that exceeds it all the same. Nine
  // items are handed on, ten give a notice and none of them is.
  if (items.length > mostFiles) notify(message("YFBgbL"));
  else takeItems(items);
}

export async function takePictureUpload(
  roster: MessageTarget | null | undefined,
  takeItems: TakeItems,
  notify: Notify,
  platform: string,
  business: string,
): Promise<void> {
  if (!sendMessageStatus(roster) || !(await mayOpen(camera, notify))) return;
  const taken = await takeWithCamera("images");
  // When no picture was taken, takeItems is not called, so it never gets an empty list.
  if (taken.length > 0) takeItems(taken.map((media) => pictureItem(media, platform, business)));
}
