import { useRef, useState } from "react";

import { message } from "../../../i18n/texts";
import {
  pickFromLibrary,
  requestCameraPermission,
  requestLibraryPermission,
  takeWithCamera,
} from "../../../platform/picker";
import { addToast } from "../../../toast/toast";
import { uploadPicture } from "./ownProfile";

const square = { square: true };

const sources = {
  camera: {
    request: requestCameraPermission,
    open: () => takeWithCamera("images", square),
    refused: () => message("oYn+Wf"),
  },
  library: {
    request: requestLibraryPermission,
    open: () => pickFromLibrary(["images"], 1, square),
    refused: () => message("XeRBb2"),
  },
};

/** The address of a picture that the member has just chosen; empty for the one they had before. */
export function useNewAvatar() {
  const [avatar, setAvatar] = useState("");
  const [uploading, setUploading] = useState(false);
  /** Settles with the address to save, or with nothing when the upload has failed. */
  const newest = useRef<Promise<string | undefined>>(Promise.resolve(""));

  const choose = async (from: keyof typeof sources) => {
    const { request, open, refused } = sources[from];
    const isAllowed = (await request()) === "granted";
    if (!isAllowed) addToast(refused());
    const [picture] = isAllowed ? await open() : [];

    const before = avatar;
    const upload = picture
      ? uploadPicture(picture.uri).catch(() => undefined)
      : Promise.resolve("");
    newest.current = upload;
    setUploading(!!picture);
    const url = await upload;
    if (newest.current !== upload) return;
    setUploading(false);
    if (url === undefined) newest.current = Promise.resolve(before);
    else setAvatar(url);
  };

  return { avatar, uploading, choose, settled: () => newest.current };
}
