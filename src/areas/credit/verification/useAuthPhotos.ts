import {
  addToast,
  attachmentSize,
  crashReporter,
  forgetFile,
  message,
  onePicture,
  RequestFailure,
  useStillOpen,
  writeJpeg,
  type PickedMedia,
  type PictureSource,
} from "lib-native";
import { useState } from "react";

import { uploadAuthFile } from "./uploadAuthFile";

/** Called once there is a photo; what it returns takes the photo's address when the server has it. */
type Expect = () => (address: string) => void;

const quality = 0.7;

/** Photos of papers, each sent as soon as it is taken or chosen. */
export function useAuthPhotos() {
  const isOpen = useStillOpen();
  const [underWay, setUnderWay] = useState(0);

  const uploadPicture = async ({ uri, width, height }: PickedMedia, expect: Expect) => {
    const onChange = expect();
    setUnderWay((count) => count + 1);
    try {
      const file = await writeJpeg(uri, quality, attachmentSize(width, height));
      const { code, data } = await uploadAuthFile({ uri: file }).finally(() => forgetFile(file));
      if (code === 0 && data?.url && isOpen()) onChange(data.url);
    } finally {
      // The page shows what the server has, and a photo that did not get there is taken anew.
      forgetFile(uri);
      setUnderWay((count) => count - 1);
    }
  };

  const capture = async (from: PictureSource, expect: Expect) => {
    try {
      const photo = await onePicture(from);
      if (photo) await uploadPicture(photo, expect);
    } catch (error) {
      // The request layer has told the person what failed on its way.
      if (error instanceof RequestFailure) return;
      addToast(message("QOPOxX"));
      crashReporter.report(error, { area: "verification" });
    }
  };

  return {
    /** A photo is on its way: whoever goes on now would leave it behind. */
    uploading: underWay > 0,
    takePicture: (expect: Expect) => void capture("camera", expect),
    chooseImages: (expect: Expect) => void capture("library", expect),
  };
}
