import { useSeen } from "lib-native";
import { Image, Pressable, StyleSheet, type ImageSourcePropType } from "react-native";

import { getWidthDp, scalePx2dp } from "../../../components";

interface BannerProps {
  picture: ImageSourcePropType;
  size: { width: number; height: number };
  /** Says in the app's language what the picture says in Thai. */
  label?: string;
  onPress?: () => void;
}

/** A picture across the page that says itself where it leads. */
export function Banner({ picture, size, label, onPress }: BannerProps) {
  // It may come late, right where the finger is about to press what it pushes away.
  const seen = useSeen();

  return (
    <Pressable
      accessibilityRole={onPress ? "button" : "image"}
      accessibilityLabel={label}
      disabled={!onPress}
      style={[styles.banner, size.width < getWidthDp() && styles.round]}
      onPress={() => seen() && onPress?.()}
    >
      <Image source={picture} style={size} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: { alignSelf: "center", marginTop: scalePx2dp(9) },
  round: { borderRadius: 12, overflow: "hidden" },
});
