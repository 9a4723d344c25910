/*
 * Draws a label and a round mark as one pressable row. The row holds no state: the caller passes
 * checked, and must change it in answer to onPress.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { Text, TouchableRipple } from "react-native-paper";

import { ChoiceMark } from "./ChoiceMark";

interface RadioRowProps {
  label: string;
  checked: boolean;
  /**
   * Called on every press, also when the row is already checked.
   */
  onPress: () => void;
  /** The mark stands behind the label. */
  trailing?: boolean;
  /**
   * Applied after the row's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
}

/** One of several answers. */
export function RadioRow({ label, checked, onPress, trailing = false, style }: RadioRowProps) {
  const mark = <ChoiceMark checked={checked} />;
  // ChoiceMark hides itself from screen readers, so the row must carry the role, the label and the
  // state.
  return (
    <TouchableRipple
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked }}
      aria-checked={checked}
      style={[styles.row, style]}
      onPress={onPress}
    >
      <>
        {!trailing && mark}
        <Text variant="bodyLarge" style={trailing ? styles.grow : styles.shrink}>
          {label}
        </Text>
        {trailing && mark}
      </>
    </TouchableRipple>
  );
}

/**
 * With the mark behind, grow pushes it to the far edge; with the mark in front, shrink lets a long
 * label wrap inside the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingHorizontal: 16, paddingVertical: 8 },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
});
