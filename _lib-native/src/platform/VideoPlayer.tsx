import {
  useVideoPlayer,
  VideoView,
  type VideoPlayer as Player,
  type VideoPlayerStatus,
} from "expo-video";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";

export interface VideoPlayerProps {
  url: string;
  fit: "contain" | "cover";
  /** From 0 to 1. */
  volume: number;
  /** Starts on its own. */
  playing: boolean;
  /** Told when there is something to see, and when there never will be. */
  onReady: () => void;
  onFailure: () => void;
}

const setVolume = (player: Player, volume: number) => {
  player.volume = volume;
};

/** Plays a video over and over, with the phone's own controls. */
export default function VideoPlayer(props: VideoPlayerProps) {
  const { url, fit, volume, playing, onReady, onFailure } = props;
  const player = useVideoPlayer(url || null, (created) => {
    created.loop = true;
  });

  // A browser loads and plays a video that is not on the page yet without telling the player, so
  // the view comes when its place is there, and the start after it.
  const [placed, setPlaced] = useState(false);

  useEffect(() => setVolume(player, volume), [player, volume]);

  useEffect(() => {
    if (placed && playing && url) player.play();
  }, [player, placed, playing, url]);

  useEffect(() => {
    const follow = ({ status }: { status: VideoPlayerStatus }) => {
      if (status === "readyToPlay") onReady();
      if (status === "error") onFailure();
    };
    follow(player);
    const listener = player.addListener("statusChange", follow);
    return () => listener.remove();
  }, [player, onReady, onFailure]);

  return (
    <View style={styles.fill} onLayout={() => setPlaced(true)}>
      {placed && (
        <VideoView
          player={player}
          style={styles.fill}
          contentFit={fit}
          nativeControls
          // Without it, a click on the picture does nothing in browsers.
          fullscreenOptions={{ enable: true }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: "100%", height: "100%" } });
