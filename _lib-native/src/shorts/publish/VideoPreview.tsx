/*
 * Shows a film's cover with its play button and, once playing has begun, the player beneath it.
 * The two parts are joined by one flag, which the cover's button sets through the callback.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";

import { VideoPlay } from "../../media/VideoPlay";
import type { RecordResult } from "../capture";
import { ImagePreview } from "./ImagePreview";

/** The film as it will be published; one without a cover shows itself at once. */
export function VideoPreview({ recordResult }: { recordResult: RecordResult }) {
  const { tempCoverPath, tempPath } = recordResult;
  // The starting value counts for the first render alone. A cover that arrives later is added
  // above, but does not stop a player already showing.
  const [isPlaying, setPlaying] = useState(!tempCoverPath);

  return (
    <View style={styles.preview}>
      {tempCoverPath ? (
        <ImagePreview recordResult={recordResult} callback={() => setPlaying(true)} />
      ) : null}
      {isPlaying && tempPath ? (
        <View style={styles.player}>
          <VideoPlay videoUrl={tempPath} resizeMode="contain" posterUrl={tempCoverPath} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { alignItems: "center", gap: 12 },
  player: { width: 180, height: 210 },
});
