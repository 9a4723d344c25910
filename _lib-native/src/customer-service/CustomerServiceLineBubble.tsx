/*
 * A picture button that opens the configured LINE address outside the chat. It asks nothing about
 * the user, so it is drawn for guests too.
 */
import { Image, Pressable, StyleSheet } from "react-native";

import { LINE_URL } from "../config/servers";
import { getImages } from "../images/nativeImages";
import { openLink } from "../platform/openLink";

/** Leads to the customer service's LINE account. */
export function CustomerServiceLineBubble() {
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel="LINE"
      hitSlop={2}
      style={styles.bubble}
      onPress={() => void openLink(LINE_URL)}
    >
      <Image source={getImages("customer-service-line")} style={styles.image} />
    </Pressable>
  );
}

/**
 * Margin and picture take 45 in height; two bubbles take 90, within the 100 that useServiceRoom
 * reserves.
 */
const styles = StyleSheet.create({
  bubble: { marginTop: 5 },
  image: { width: 40, height: 40 },
});
