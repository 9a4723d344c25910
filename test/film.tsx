import { useImperativeHandle } from "react";
import { View } from "react-native";

import type { FilmPlayerProps } from "../_lib-native/src/platform/film";

/** What the shown films have been told, newest last: "play", "pause", "rewind". */
export const told: string[] = [];

/** A film without pictures; `fireEvent(screen.getByTestId("film"), "end")` is its end. */
export function FilmPlayer({ ref, url, onReady, onEnd }: FilmPlayerProps) {
  useImperativeHandle(ref, () => ({
    play: () => void told.push("play"),
    pause: () => void told.push("pause"),
    rewind: () => void told.push("rewind"),
    leaveFullScreen: () => Promise.reject(new Error("It is not full screen.")),
  }));
  const listeners = { onReady, onEnd };
  return <View testID="film" accessibilityLabel={url} {...listeners} />;
}
