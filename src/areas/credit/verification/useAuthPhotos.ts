import {
  addToast,
  attachmentSize,
  crashReporter,
  message,
  pickFromLibrary,
  requestCameraPermission,
  requestLibraryPermission,
  RequestFailure,
  takeWithCamera,
  useStillOpen,
  writeJpeg,
  type PickedMedia,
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
      const { code, data } = await uploadAuthFile({ uri: file });
      if (code === 0 && data?.url && isOpen()) onChange(data.url);
    } finally {
      setUnderWay((count) => count - 1);
    }
  };

  const capture = async (
    request: typeof requestCameraPermission,
    refusal: () => string,
    open: () => Promise<PickedMedia[]>,
    expect: Expect,
  ) => {
    try {
      if ((await request()) !== "granted") return addToast(refusal());
      const [photo] = await open();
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
    takePicture: (expect: Expect) =>
      void capture(
        requestCameraPermission,
        () => message("oYn+Wf"),
        () => takeWithCamera("images"),
        expect,
      ),
    chooseImages: (expect: Expect) =>
      void capture(
        requestLibraryPermission,
        () => message("XeRBb2"),
        () => pickFromLibrary(["images"]),
        expect,
      ),
  };
}
