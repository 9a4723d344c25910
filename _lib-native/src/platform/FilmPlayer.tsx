/*
 * Shows a film through expo-video and gives the screen its commands through `ref`. Commands and
 * listeners are bound to one player object, so both are set up anew when a changed `url` brings
 * another player.
 */
import { useVideoPlayer, VideoView } from "expo-video";
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from "react";
import { Platform, StyleSheet } from "react-native";

import type { FilmPlayerProps } from "./film";

/** Plays a film once, with the phone's own controls, and tells its end. Another address is another player. */
export function FilmPlayer({ ref, url, onReady, onEnd }: FilmPlayerProps) {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(url, (created) => {
    created.loop = false;
    created.audioMixingMode = Platform.OS === "ios" ? "mixWithOthers" : "duckOthers";
  });

  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause: () => player.pause(),
      rewind: () => {
        player.currentTime = 0;
      },
      leaveFullScreen: async () => view.current?.exitFullscreen(),
    }),
    [player],
  );

  // Effect events call the newest callbacks, so the listeners below need not be renewed when the
  // parent passes new functions.
  const ready = useEffectEvent(onReady);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const failures = player.addListener("statusChange", ({ status }) => {
      // A film that cannot load may never render a first frame, so an error counts as ready too.
      if (status === "error") ready();
    });
    const ends = player.addListener("playToEnd", () => end());
    return () => {
      failures.remove();
      ends.remove();
    };
  }, [player]);

  return (
    <VideoView
      ref={view}
      player={player}
      style={StyleSheet.absoluteFill}
      contentFit="contain"
      nativeControls
      onFirstFrameRender={onReady}
    />
  );
}
