import { useRef, useState } from "react";

import { onePicture, type PictureSource } from "../../../media/onePicture";
import { uploadPicture } from "./ownProfile";

/** The address of a picture that the member has just chosen; empty for the one they had before. */
export function useNewAvatar() {
  const [avatar, setAvatar] = useState("");
  /** The same for an upload that ends later: another one may have arrived since it was chosen. */
  const shown = useRef("");
  const [uploading, setUploading] = useState(false);
  /** Settles with the address to save, or with nothing when the upload has failed. */
  const newest = useRef<Promise<string | undefined>>(Promise.resolve(""));

  const choose = async (from: PictureSource) => {
    const picture = await onePicture(from, { square: true });
    const upload = picture
      ? uploadPicture(picture.uri).catch(() => undefined)
      : Promise.resolve("");
    newest.current = upload;
    setUploading(!!picture);
    const url = await upload;
    if (newest.current !== upload) return;
    setUploading(false);
    if (url !== undefined) shown.current = url;
    newest.current = Promise.resolve(shown.current);
    setAvatar(shown.current);
  };

  return { avatar, uploading, choose, settled: () => newest.current };
}
