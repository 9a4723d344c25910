/*
 * Draws a centred title on the campaign's deep colour. Its corners are square, so a box with round
 * ones has to clip it.
 */
import { StyleSheet } from "react-native";
import { Text } from "react-native-paper";

import { campaignColors } from "./campaignColors";

/** Heads a box of the campaign. */
export const Strip = ({ text }: { text: string }) => (
  <Text variant="titleMedium" style={styles.strip}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  strip: {
    paddingVertical: 8,
    textAlign: "center",
    color: campaignColors.onGround,
    backgroundColor: campaignColors.deep,
  },
});
