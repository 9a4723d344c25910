/*
 * Draws the seconds filmed and the longest allowed as two clock readings, such as "00:07 / 01:00".
 */
import { StyleSheet, View } from "react-native";

import { OverlayText } from "./overlay";

const twoDigits = (value: number) => String(value).padStart(2, "0");

/**
 * Minutes do not roll over into hours: 75 gives "01:15" and 3600 gives "60:00". Whole seconds are
 * expected, as 7.5 would give "00:7.5".
 */
export const convertSecondsToTime = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;

interface RecordingTimeProps {
  recordingSeconds: number;
  maxVideoSeconds: number;
}

/** How long the take is, and how long it may become. */
export const RecordingTime = ({ recordingSeconds, maxVideoSeconds }: RecordingTimeProps) => (
  <View style={styles.time}>
    <OverlayText>
      {`${convertSecondsToTime(recordingSeconds)} / ${convertSecondsToTime(maxVideoSeconds)}`}
    </OverlayText>
  </View>
);

const styles = StyleSheet.create({ time: { marginTop: 10, alignItems: "center" } });
