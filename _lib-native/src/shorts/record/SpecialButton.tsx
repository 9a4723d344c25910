/*
 * Draws a white rounded square over a caption and leaves it to the caller what a press does.
 */
import { Pressable, StyleSheet, View } from "react-native";

import { message } from "../../i18n/texts";
import { OverlayText } from "./overlay";

/** The place of the effects to come. */
export const SpecialButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
    <View style={styles.picture} />
    <OverlayText>{message("p/zkww")}</OverlayText>
  </Pressable>
);

/**
 * Of the height of 80, the square takes 50 and the gap 4, which leaves 26 for the caption.
 */
const styles = StyleSheet.create({
  button: { height: 80, alignItems: "center", justifyContent: "center", gap: 4 },
  picture: { width: 50, height: 50, borderRadius: 8, backgroundColor: "white" },
});
