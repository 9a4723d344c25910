import { useVideoPlayer, VideoView, type VideoPlayer as Player } from "expo-video";
import { useEffect } from "react";
import { StyleSheet } from "react-native";

export interface VideoPlayerProps {
  url: string;
  fit: "contain" | "cover";
  /** From 0 to 1. */
  volume: number;
  /** Starts on its own. */
  playing: boolean;
  onFirstFrame: () => void;
  onFailure: () => void;
}

const setVolume = (player: Player, volume: number) => {
  player.volume = volume;
};

/** Plays a video over and over, with the phone's own controls. */
export default function VideoPlayer(props: VideoPlayerProps) {
  const { url, fit, volume, playing, onFirstFrame, onFailure } = props;
  const player = useVideoPlayer(url || null, (created) => {
    created.loop = true;
  });

  useEffect(() => setVolume(player, volume), [player, volume]);

  // A browser plays only what is already on the page, so the start waits for the view.
  useEffect(() => {
    if (playing && url) player.play();
  }, [player, playing, url]);

  useEffect(() => {
    const listener = player.addListener("statusChange", ({ status }) => {
      if (status === "error") onFailure();
    });
    return () => listener.remove();
  }, [player, onFailure]);

  return (
    <VideoView
      player={player}
      style={styles.video}
      contentFit={fit}
      nativeControls
      onFirstFrameRender={onFirstFrame}
    />
  );
}

const styles = StyleSheet.create({ video: { width: "100%", height: "100%" } });
