import {
  addToast,
  crashReporter,
  forgetFile,
  message,
  onePicture,
  strings,
  useMemberState,
  useShownFiles,
  useStillOpen,
  whileSent,
  type ApiEnvelope,
  type PickedMedia,
  type PictureSource,
} from "lib-native";
import { useRef } from "react";

interface SlipSettings {
  /** Sends the picture; the reply tells its address. */
  upload: (
    uri: string,
    picked: PickedMedia,
  ) => Promise<ApiEnvelope<{ url?: string } | null | undefined>>;
  /** What a person reads who lets the app use neither camera nor album, where it is not as ever. */
  refused?: Record<PictureSource, string>;
}

export interface Slip {
  /** The picture to show. */
  picture?: string;
  /** Where the server keeps the picture that is shown; empty without one. */
  address: string;
  /** The picture shown is still on its way: nothing can be confirmed with it yet. */
  uploading: boolean;
  takePicture: () => void;
  chooseImages: () => void;
  clear: () => void;
}

interface PickedSlip {
  kept?: { picture: string; address: string };
  /** Still on its way. */
  coming?: string;
}

/** The words for a slip of what the member owes. */
export const slipRefusals = () => ({
  camera: strings("member_system_camera_permission_message"),
  library: strings("member_system_photo_permission_message"),
});

/**
 * The photo of a bank transfer, sent as soon as it is picked. Only the newest pick counts; when its
 * upload fails, the picture before it is back, so that what is shown is always what is sent.
 */
export function useSlip({ upload, refused }: SlipSettings): Slip {
  const isOpen = useStillOpen();
  const newest = useRef(0);
  const [{ kept, coming }, setSlip, isUnknown] = useMemberState<PickedSlip>({});
  useShownFiles(isUnknown ? undefined : [coming, kept?.picture]);

  const clear = () => {
    newest.current++;
    setSlip({});
  };

  const uploadPicture = async (picked: PickedMedia) => {
    const picture = picked.uri;
    const number = ++newest.current;
    setSlip((now) => ({ ...now, coming: picture }));
    // The request layer has told the person what failed on its way.
    const reply = await whileSent(picture, () => upload(picture, picked)).catch(() => undefined);
    if (number !== newest.current || !isOpen()) return forgetFile(picture);
    const address = reply?.payload?.url;
    if (!address && reply?.code === 0) addToast(message("yigiIN"));
    setSlip((now) => ({ kept: address ? { picture, address } : now.kept }));
  };

  const pick = async (from: PictureSource) => {
    try {
      const picture = await onePicture(from, { refused: refused?.[from] });
      if (picture) await uploadPicture(picture);
    } catch (error) {
      crashReporter.report(error, { area: "slip" });
    }
  };

  return {
    picture: coming ?? kept?.picture,
    address: coming ? "" : (kept?.address ?? ""),
    uploading: !!coming,
    takePicture: () => void pick("camera"),
    chooseImages: () => void pick("library"),
    clear,
  };
}
