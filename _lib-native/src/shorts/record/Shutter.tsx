/*
 * Draws the round button that starts and stops a take, as a red disc before it and as a progress
 * ring around a stop square during it; pictures have a plain white button. It keeps no state:
 * type, status, readiness and progress are props. A press on the film button just calls `onPress`,
 * so the caller decides whether that begins or ends the take.
 */
import { Pressable, StyleSheet, View } from "react-native";

import { ProgressRing } from "../../chat/video/ProgressRing";
import { message } from "../../i18n/texts";
import { showAlert } from "../../platform/alert";
import type { ShortStatus, ShortsType } from "../capture";

interface ShutterProps {
  shortsType: ShortsType;
  status: ShortStatus;
  /** The camera runs. */
  isReady: boolean;
  /** How much of the longest take has passed, from 0 to 1. */
  part: number;
  onPress: () => void;
}

const RED = "#e0342b";

/** Begins a take and ends it; nothing while its film goes on its way. */
export function Shutter({ shortsType, status, isReady, part, onPress }: ShutterProps) {
  // Any other status removes the button altogether, for pictures as well as for films.
  if (status !== "waiting" && status !== "taking") return null;
  if (shortsType === "IMAGE") {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="拍照"
        style={[styles.round, styles.outer]}
        onPress={() => status === "waiting" && showAlert("拍照待开发", "")}
      >
        <View style={[styles.round, styles.middle]}>
          <View style={[styles.round, styles.inner]} />
        </View>
      </Pressable>
    );
  }

  // `isReady` counts for stopping as well as for starting: while it is false the button is faint
  // and takes no press, even in the middle of a take.
  const isTaking = status === "taking";
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={message(isTaking ? "oBsMMt" : "gVpjv2")}
      accessibilityState={{ disabled: !isReady }}
      disabled={!isReady}
      style={[styles.round, isTaking ? styles.taking : styles.waiting, !isReady && styles.faint]}
      onPress={onPress}
    >
      {isTaking ? (
        <>
          <View style={styles.ring}>
            <ProgressRing radius={48} stroke={5} part={part} color={RED} />
          </View>
          <View style={[styles.round, styles.centre]}>
            <View style={styles.stop} />
          </View>
        </>
      ) : (
        <View style={[styles.round, styles.start]} />
      )}
    </Pressable>
  );
}

/**
 * The ring is 96 wide, twice its radius of 48, around a button of 90, so an offset of -3 on both
 * sides centres it. The shared corner radius of 48 is more than half of the largest button, which
 * keeps every `round` view a circle.
 */
const styles = StyleSheet.create({
  round: { alignItems: "center", justifyContent: "center", borderRadius: 48 },
  waiting: { width: 70, height: 70, backgroundColor: "#f4f4f4" },
  faint: { opacity: 0.5 },
  start: { width: 60, height: 60, backgroundColor: RED },
  taking: { width: 90, height: 90, backgroundColor: "rgba(128, 128, 128, 0.7)" },
  ring: { position: "absolute", left: -3, top: -3, width: 96, height: 96 },
  centre: { width: 40, height: 40, backgroundColor: "white" },
  stop: { width: 15, height: 15, borderRadius: 2, backgroundColor: RED },
  outer: { width: 70, height: 70, backgroundColor: "white" },
  middle: { width: 62, height: 62, backgroundColor: "#333" },
  inner: { width: 56, height: 56, backgroundColor: "white" },
});
