/*
 * Plays one video and lays two things over it: a cover that follows the loading state, and a sound
 * button. The player reports through onReady and onFailure, each of which stores the address of
 * the video it was set up for. The cover is chosen by comparing these addresses with the present
 * one, and a failure counts before readiness.
 */
import { useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { IconButton, Text, useTheme } from "react-native-paper";

import { loadable } from "../guards/loadable";
import { ownText } from "../i18n/ownTexts";
import { Poster } from "./Poster";

const VideoPlayer = loadable(
  () => import("../platform/VideoPlayer"),
  () => null,
);

export interface VideoPlayProps {
  videoUrl?: string;
  resizeMode?: string;
  /**
   * Counts as true when left out, also when a parent passes undefined on.
   */
  videoAutoPlayed?: boolean;
  /** Despite its name: true starts with the sound on. */
  videoMuted?: boolean;
  blurHash?: string;
  posterUrl?: string;
}

/** A video that fills its parent, with a button for its sound. */
export function VideoPlay({
  videoUrl = "",
  resizeMode,
  videoAutoPlayed = true,
  videoMuted = true,
  blurHash,
  posterUrl,
}: VideoPlayProps) {
  const { colors } = useTheme();
  // The prop gives only the first value; after that the button alone changes the sound.
  const [soundOn, setSoundOn] = useState(videoMuted);
  // An address instead of a flag, so that a new video needs no reset: with "a.mp4" stored and
  // "b.mp4" as videoUrl, the poster is back until the second one is ready.
  const [shown, setShown] = useState<string>();
  const [failed, setFailed] = useState<string>();

  // The covers take no touches, so presses reach the player; the button's layer is "box-none", so
  // only the button catches them.
  return (
    <View style={styles.fill}>
      <VideoPlayer
        url={videoUrl}
        fit={resizeMode === "cover" ? "cover" : "contain"}
        volume={soundOn ? 1 : 0}
        playing={videoAutoPlayed}
        onReady={() => setShown(videoUrl)}
        onFailure={() => setFailed(videoUrl)}
      />
      {failed === videoUrl ? (
        <View
          pointerEvents="none"
          style={[StyleSheet.absoluteFill, styles.failed, { backgroundColor: colors.background }]}
        >
          <Text>{ownText("loadFailed")}</Text>
        </View>
      ) : shown === videoUrl ? null : (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Poster posterUrl={posterUrl} blurHash={blurHash} />
        </View>
      )}
      <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.buttons]}>
        <IconButton
          icon={soundOn ? "volume-high" : "volume-off"}
          size={20}
          containerColor={colors.onBackground}
          iconColor={colors.background}
          hitSlop={4}
          accessibilityLabel={ownText(soundOn ? "soundOff" : "soundOn")}
          onPress={() => setSoundOn(!soundOn)}
        />
      </View>
    </View>
  );
}

/** Browsers begin to play at the foot of the picture, in the corner where the sound button lies. */
const raised = Platform.OS === "web" ? 72 : 30;

/**
 * The buttons' layer moves up by the same amount at top and bottom, which keeps its height: 72 on
 * the web, 30 elsewhere.
 */
const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%" },
  failed: { alignItems: "center", justifyContent: "center" },
  buttons: { flexDirection: "column-reverse", bottom: raised, top: -raised },
});
