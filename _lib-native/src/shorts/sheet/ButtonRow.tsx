/*
 * Draws a row of buttons from a list of descriptors and reports a press by the descriptor's key.
 * The type parameter ties the list to `onPress`, so a handler gets only keys of its own type and
 * needs no cast. Labels are message keys, looked up here for both the caption and the
 * accessibility label.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, Text, useTheme } from "react-native-paper";

import { message } from "../../i18n/texts";
import type { SheetButtonDescriptor } from "./sheetButtons";

interface ButtonRowProps<Key extends string> {
  /**
   * The keys also serve as React's keys, so they must differ within one row.
   */
  buttons: SheetButtonDescriptor<Key>[];
  iconSize: number;
  onPress: (key: Key) => void;
}

/** Round white buttons side by side, each with its name under it. */
export function ButtonRow<Key extends string>(props: ButtonRowProps<Key>) {
  const { buttons, iconSize, onPress } = props;
  const { colors } = useTheme();
  // A descriptor that says nothing about `disabled` is enabled. A disabled one keeps its place in
  // the row, grey and faint, and takes no press.
  return (
    <View style={styles.row}>
      {buttons.map(({ key, label, icon, disabled = false }) => (
        <Pressable
          key={key}
          accessibilityRole="button"
          accessibilityLabel={message(label)}
          accessibilityState={{ disabled }}
          disabled={disabled}
          style={styles.cell}
          onPress={() => onPress(key)}
        >
          <View style={[styles.circle, disabled && styles.faint]}>
            <Icon source={icon} size={iconSize} color={disabled ? "#888" : colors.primary} />
          </View>
          <Text
            variant="labelSmall"
            numberOfLines={1}
            style={[styles.label, disabled && styles.faint]}
          >
            {message(label)}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * In a cell of 70 the circle takes 48, which leaves 22 for the caption at the lower edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  cell: { width: 70, height: 70, alignItems: "center", justifyContent: "space-between" },
  circle: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 24,
    backgroundColor: "white",
  },
  faint: { opacity: 0.5 },
  label: { color: "black" },
});
