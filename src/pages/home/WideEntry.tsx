/*
 * Draws a pressable picture with a ripple, used by the home page's entries; the caller decides
 * when it appears and where it leads.
 */
import { Image } from "expo-image";
import { StyleSheet, type ImageSourcePropType } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { fitImageWidth } from "../../components";

interface WideEntryProps {
  picture: ImageSourcePropType;
  /**
   * The only words of the entry, and they go to screen readers.
   */
  label: string;
  onPress: () => void;
}

/** A picture across the page that leads somewhere. */
export const WideEntry = ({ picture, label, onPress }: WideEntryProps) => (
  <TouchableRipple
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.entry}
    onPress={onPress}
  >
    <Image source={picture as number} style={styles.picture} />
  </TouchableRipple>
);

/**
 * Built once at load, so the picture's size is not worked out anew on each render.
 */
const styles = StyleSheet.create({
  entry: { marginTop: 10, marginBottom: 12, marginHorizontal: 10 },
  picture: fitImageWidth(752, 320, 0.95),
});
