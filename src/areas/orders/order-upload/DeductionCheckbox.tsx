/*
 * Draws a checkbox row with a label and an amount in the primary colour. A press hands the
 * opposite of `checked` to onChange; the row itself changes only when the caller passes the new
 * value back.
 */
import { ChoiceMark } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

interface DeductionCheckboxProps {
  label: string;
  /** Follows the label, in the colour of prices. */
  amount?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** Whether the member's coins pay a part. */
export function DeductionCheckbox({
  label,
  amount = "",
  checked,
  onChange,
}: DeductionCheckboxProps) {
  const { colors } = useTheme<MD3Theme>();

  // The ripple alone speaks for the row, and its contents are hidden from screen readers so that
  // nothing is read twice. Label and amount are joined without a space, so the amount has to bring
  // its own, as " -120฿" does.
  return (
    <TouchableRipple
      accessibilityRole="checkbox"
      accessibilityLabel={label + amount}
      accessibilityState={{ checked }}
      aria-checked={checked}
      onPress={() => onChange(!checked)}
    >
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        pointerEvents="none"
        style={styles.row}
      >
        <ChoiceMark box checked={checked} />
        <Text variant="bodyLarge" style={styles.label}>
          {label}
          <Text variant="bodyLarge" style={{ color: colors.primary }}>
            {amount}
          </Text>
        </Text>
      </View>
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 4, marginLeft: -8 },
  label: { flexShrink: 1 },
});
