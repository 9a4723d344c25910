/*
 * Gets one picture or film from the library or the camera and sends it to the server. Each path
 * settles the permission first, then opens the picker, and uploads only when something came back.
 * A refusal and a person turning back look alike to the caller: undefined from the attachment
 * functions, an empty string from the URL ones. Where a started callback is given, it is called
 * only when an upload is about to follow.
 */
import { message } from "../i18n/texts";
import {
  pickFromLibrary,
  takeWithCamera,
  type MediaKind,
  type PickedMedia,
} from "../platform/picker";
import { upload } from "../request/httpClient";
import type { Attachment } from "./attachment";
import { uploadPictureByBusiness, type UploadedAttachment } from "./attachmentUploads";
import { convertUriToFile } from "./convertUriToFile";
import { formOf, uploadPicture, uploadQuality, uploadWidth } from "./fileUploads";
import { camera, library, mayOpen, type Notify } from "./mayOpen";

/**
 * In units of 1048576 bytes. Only films from the library are measured against it.
 */
const largestVideo = 30;

/** Nothing when the person turns back or refuses. */
async function pickOne(kind: MediaKind, notify: Notify): Promise<PickedMedia | undefined> {
  return (await mayOpen(library, notify)) ? (await pickFromLibrary([kind]))[0] : undefined;
}

async function takeOne(kind: MediaKind, notify: Notify): Promise<PickedMedia | undefined> {
  return (await mayOpen(camera, notify)) ? (await takeWithCamera(kind))[0] : undefined;
}

type PictureUpload = (
  sys: string,
  business: string,
  notify: Notify,
  /** Told just before the upload begins, to show that it runs. */
  started: () => void,
) => Promise<UploadedAttachment | undefined>;

const pictureUpload =
  (choose: typeof pickOne): PictureUpload =>
  async (sys, business, notify, started) => {
    const picture = await choose("images", notify);
    if (!picture) return undefined;
    started();
    const { uri, width, height } = picture;
    return uploadPictureByBusiness(uri, width, height, sys, business, uploadQuality);
  };

export const getChooseImagesUploadAttachment = pictureUpload(pickOne);
export const getTakeImagesUploadAttachment = pictureUpload(takeOne);

async function uploadVideo(uri: string, sys: string, business: string, started: () => void) {
  const form = formOf({ file: convertUriToFile(uri), sys, business });
  // Called after the form is built, so nothing shows as running if building it throws.
  started();
  const reply = await upload<Attachment>("/api/v2/attachment/file", form);
  return reply.code === 0 ? reply.payload : undefined;
}

export async function getChooseVideosUploadAttachment(
  sys: string,
  business: string,
  notify: Notify,
  started: () => void,
): Promise<Attachment | undefined> {
  const video = await pickOne("videos", notify);
  if (!video) return undefined;
  // An unknown size counts as 0 and passes. So does exactly 30, which is 31457280 bytes, since
  // only more is refused.
  const size = (video.fileSize ?? 0) / 1048576;
  if (size > largestVideo) {
    notify(message("m9dZFB", { 0: size.toFixed(2) }));
    return undefined;
  }
  return uploadVideo(video.uri, sys, business, started);
}

export async function getTakeVideosUploadAttachment(
  sys: string,
  business: string,
  notify: Notify,
  started: () => void,
): Promise<Attachment | undefined> {
  const video = await takeOne("videos", notify);
  return video && uploadVideo(video.uri, sys, business, started);
}

/**
 * Only a picture wider than uploadWidth is passed with true; one of exactly that width is not. No
 * picture gives an empty string without a request.
 */
const urlOf = async (picture: PickedMedia | undefined) =>
  picture ? uploadPicture(picture.uri, picture.width > uploadWidth) : "";

/** The address of a picture from the library; empty when the person turns back or refuses. */
export async function getChooseImagesUploadUrl(notify: Notify, started?: () => void) {
  const picture = await pickOne("images", notify);
  if (picture) started?.();
  return urlOf(picture);
}

/** The same with a picture that the person takes now. */
export const getTakePictureUploadUrl = async (notify: Notify) =>
  urlOf(await takeOne("images", notify));
