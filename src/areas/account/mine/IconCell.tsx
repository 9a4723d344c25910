import { Image, Pressable, StyleSheet, type ImageSourcePropType } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { scalePx2dp } from "../../../components";

interface IconCellProps {
  picture: ImageSourcePropType;
  /** Of the picture, in points of the design. */
  size: { width: number; height: number };
  text: string;
  onPress: () => void;
}

/** A quarter of a panel's row: a picture over its name. */
export function IconCell({ picture, size, text, onPress }: IconCellProps) {
  const { colors } = useTheme<MD3Theme>();
  const scaled = { width: scalePx2dp(size.width), height: scalePx2dp(size.height) };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={text}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Image source={picture} resizeMode="contain" style={scaled} />
      <Text variant="bodySmall" style={[styles.text, { color: colors.onSurfaceVariant }]}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: {
    width: "25%",
    minHeight: 64,
    alignItems: "center",
    gap: 8,
    paddingVertical: 8,
  },
  pressed: { opacity: 0.6 },
  // Grows and shrinks with the cell, so that a name takes one line on every phone or on none.
  text: { fontSize: scalePx2dp(12), lineHeight: scalePx2dp(17), textAlign: "center" },
});
