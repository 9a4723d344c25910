/*
 * Draws one option of a group as a radio button. It does not remember being pressed: the caller
 * holds what is chosen and has to change it in onPress.
 */
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { Text } from "react-native-paper";

import { shopColors } from "./shopColors";

interface ChoiceProps {
  text: string;
  chosen: boolean;
  /**
   * Stops presses and greys the text, but an option that is also chosen keeps the gold text, since
   * that style comes later.
   */
  disabled?: boolean;
  /**
   * Laid on last, so a caller's width or minWidth wins over the one set here.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** One of several: a value of a SKU, a rate or a plan. */
export function Choice({ text, chosen, disabled = false, style, onPress }: ChoiceProps) {
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[styles.choice, chosen && styles.chosen, style]}
    >
      <Text style={[styles.text, disabled && styles.disabled, chosen && styles.chosenText]}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  choice: {
    minWidth: 56,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: "#F2F2F2",
    backgroundColor: "#F2F2F2",
  },
  chosen: { borderColor: shopColors.gold, backgroundColor: "#FFFFFF" },
  text: { color: "#333333" },
  chosenText: { color: shopColors.gold, fontWeight: "700" },
  disabled: { color: "#B5B5B5" },
});
