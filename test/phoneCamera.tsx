import { act, useEffect, useEffectEvent, useImperativeHandle } from "react";
import { View } from "react-native";

import type {
  CameraCheck,
  CameraFacing,
  CameraViewProps,
  Take,
} from "../_lib-native/src/platform/camera";

/** Ends the take under way. */
let end: ((take: Take) => void) | undefined;
let shown: CameraViewProps | undefined;

const view = () => {
  if (!shown) throw new Error("No camera is on show.");
  return shown;
};
const finish = (take: Take) => {
  end?.(take);
  end = undefined;
};

/** The phone's camera, as a test wants it. */
export const phoneCamera = {
  /** What stands on each side of the phone. */
  checks: { front: "found", back: "found" } as Record<CameraFacing, CameraCheck>,
  /** Where the next film and the next picture lie. */
  film: "file:///cache/film.mp4",
  picture: "file:///cache/picture.jpg",
  /** Without this it starts when the test says so. */
  startsByItself: true,
  start: () => act(async () => view().onStarted?.()),
  /** What the screen has asked of the camera that is on show; nothing while there is none. */
  settings: () => shown,
  isFilming: () => Boolean(end),
  /** These happen by themselves: somebody steps into view, the phone breaks off. */
  seeFaces: (count = 1) => act(async () => view().onFaces?.(count)),
  seeCode: (text: string) => act(async () => view().onCode?.(text)),
  fail: () => act(async () => view().onError?.(new Error("The camera was taken away."))),
  endTake: (how: "filmed" | "empty" | "failed") =>
    act(async () => finish(how === "filmed" ? { end: how, uri: phoneCamera.film } : { end: how })),
};

export const findCamera = async (facing: CameraFacing) => phoneCamera.checks[facing];

export default function CameraView(props: CameraViewProps) {
  const { ref, active } = props;
  const tellStarted = useEffectEvent(() => props.onStarted?.());
  const tellStopped = useEffectEvent(() => props.onStopped?.());

  useEffect(() => {
    shown = props;
    return () => {
      shown = undefined;
    };
  }, [props]);

  useEffect(() => {
    if (!active) return;
    if (phoneCamera.startsByItself) tellStarted();
    return () => {
      finish({ end: "filmed", uri: phoneCamera.film });
      tellStopped();
    };
  }, [active]);

  useImperativeHandle(ref, () => ({
    film: () =>
      !active || end || !props.filmHeight
        ? Promise.resolve({ end: "failed" })
        : new Promise((resolve) => (end = resolve)),
    stopFilming: () => finish({ end: "filmed", uri: phoneCamera.film }),
    cancelFilming: () => finish({ end: "cancelled" }),
    takePicture: async () => phoneCamera.picture,
  }));

  return <View testID="camera" />;
}
