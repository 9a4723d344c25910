import type { CameraVideoOutput } from "react-native-vision-camera";

import type { Filming, Take } from "./camera";
import { deleteFile } from "./localFiles";

export const fileAddress = (path: string) => (path.startsWith("file://") ? path : `file://${path}`);

const broken = (error: unknown): Take => ({
  end: String(error).includes("NO_VALID_DATA") ? "empty" : "failed",
});

export function startFilming(output: Pick<CameraVideoOutput, "createRecorder">): Filming {
  let end: (take: Take) => void;
  const take = new Promise<Take>((resolve) => (end = resolve));

  const begin = async () => {
    const recorder = await output.createRecorder({});
    // What there is of a film that broke off shows somebody, too, and nobody else knows where it lies.
    const fail = (error: unknown) => {
      end(broken(error));
      deleteFile(fileAddress(recorder.filePath)).catch(() => undefined);
    };
    await recorder
      .startRecording(
        (path) => end(path ? { end: "filmed", uri: fileAddress(path) } : { end: "empty" }),
        fail,
      )
      .catch((error) => {
        fail(error);
        throw error;
      });
    return recorder;
  };
  const begun = begin();
  begun.catch((error) => end(broken(error)));

  // The recorder refuses both before it has begun, and after it has ended by itself.
  return {
    take,
    stop: () => void begun.then((recorder) => recorder.stopRecording()).catch(() => undefined),
    cancel: () =>
      void begun
        .then((recorder) => recorder.cancelRecording())
        .then(() => end({ end: "cancelled" }))
        .catch(() => undefined),
  };
}
