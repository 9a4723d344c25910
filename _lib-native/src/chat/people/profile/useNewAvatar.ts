import { useRef, useState } from "react";

import { onePicture, type PictureSource } from "../../../media/onePicture";
import { uploadPicture } from "./ownProfile";

/** The address of a picture that the member has just chosen; empty for the one they had before. */
export function useNewAvatar() {
  const [avatar, setAvatar] = useState("");
  const [uploading, setUploading] = useState(false);
  /** Settles with the address to save, or with nothing when the upload has failed. */
  const newest = useRef<Promise<string | undefined>>(Promise.resolve(""));

  const choose = async (from: PictureSource) => {
    const picture = await onePicture(from, { square: true });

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
