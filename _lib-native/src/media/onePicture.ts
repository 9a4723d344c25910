import { message } from "../i18n/texts";
import {
  pickFromLibrary,
  requestCameraPermission,
  requestLibraryPermission,
  takeWithCamera,
  type PickedMedia,
  type PickOptions,
} from "../platform/picker";
import { addToast } from "../toast/toast";

export type PictureSource = "camera" | "library";

interface PictureWishes extends PickOptions {
  /** What they read who let the app use neither, where it is not as ever. */
  refused?: string;
}

const sources = {
  camera: {
    request: requestCameraPermission,
    open: (options?: PickOptions) => takeWithCamera("images", options),
    refused: () => message("oYn+Wf"),
  },
  library: {
    request: requestLibraryPermission,
    open: (options?: PickOptions) => pickFromLibrary(["images"], 1, options),
    refused: () => message("XeRBb2"),
  },
};

/**
 * One picture, taken now or chosen; nothing when the person turns back. Whoever lets the app use
 * neither reads why nothing opens.
 */
export async function onePicture(
  from: PictureSource,
  { refused, ...options }: PictureWishes = {},
): Promise<PickedMedia | undefined> {
  const source = sources[from];
  if ((await source.request()) !== "granted") {
    addToast(refused ?? source.refused());
    return undefined;
  }
  return (await source.open(options))[0];
}
