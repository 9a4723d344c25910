/*
 * Draws the one button for the type "VIDEO", with a dark pill behind it while that type is chosen.
 * A press writes the type to the capture module, whose hook brings it back here, so the button
 * keeps no state of its own.
 */
import { Pressable, StyleSheet, View } from "react-native";

import { message } from "../../i18n/texts";
import { setShortsType, useShortsType } from "../capture";
import { OverlayText } from "./overlay";

/** What is made; so far videos. */
export function ModeButton() {
  const selected = useShortsType() === "VIDEO";
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ selected }}
        hitSlop={{ top: 10, bottom: 10 }}
        style={[styles.mode, selected && styles.selected]}
        onPress={() => void setShortsType("VIDEO")}
      >
        <OverlayText>{message("l3Q20d")}</OverlayText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center" },
  mode: { maxWidth: 80, paddingHorizontal: 14, paddingVertical: 4, borderRadius: 14 },
  selected: { backgroundColor: "rgba(0, 0, 0, 0.35)" },
});
