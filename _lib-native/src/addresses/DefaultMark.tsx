/*
 * Draws a radio mark and its label as one touch area, for the new address form and the rows of the
 * list. It keeps no state; the caller passes `checked` and decides what a press does.
 */
import { StyleSheet, View } from "react-native";
import { Text, TouchableRipple } from "react-native-paper";

import { ChoiceMark } from "../components/ChoiceMark";

interface DefaultMarkProps {
  checked: boolean;
  label: string;
  onPress: () => void;
}

/** Which address is the default one. */
export function DefaultMark({ checked, label, onPress }: DefaultMarkProps) {
  // The inner row is hidden from screen readers, as the outer element already carries label and
  // state.
  return (
    <TouchableRipple
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked }}
      aria-checked={checked}
      borderless
      style={styles.touch}
      onPress={onPress}
    >
      <View style={styles.row} pointerEvents="none" aria-hidden>
        <ChoiceMark checked={checked} />
        <Text>{label}</Text>
      </View>
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  touch: {
    alignSelf: "flex-start",
    justifyContent: "center",
    minHeight: 44,
    borderRadius: 8,
    paddingRight: 8,
  },
  row: { flexDirection: "row", alignItems: "center", marginLeft: -8 },
});
