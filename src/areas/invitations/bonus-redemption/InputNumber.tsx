/*
 * Shows a quantity between a minus and a plus button. The component holds no number of its own: a
 * press passes the neighbouring number to onChange, and the figure changes only when the parent
 * hands a new quantity back. The limits lie in the disabled buttons alone, so a quantity from
 * outside the range is drawn as it is.
 */
import { ownText } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Icon, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

/**
 * At 98 the plus button still asks for 99; at 99 it is disabled.
 */
const most = 99;

interface InputNumberProps {
  quantity: number;
  /** Called with the number that is asked for; the caller decides whether to take it. */
  onChange: (quantity: number) => void;
}

/** A number from 1 to 99, changed one by one. */
export function InputNumber({ quantity, onChange }: InputNumberProps) {
  return (
    <View style={styles.row}>
      <Step
        icon="minus"
        label={ownText("less")}
        disabled={quantity <= 1}
        onPress={() => onChange(quantity - 1)}
      />
      <Text variant="titleMedium" style={styles.number}>
        {quantity}
      </Text>
      <Step
        icon="plus"
        label={ownText("more")}
        disabled={quantity >= most}
        onPress={() => onChange(quantity + 1)}
      />
    </View>
  );
}

interface StepProps {
  icon: "minus" | "plus";
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

export function Step({ icon, label, disabled = false, onPress }: StepProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <TouchableRipple
      borderless
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      style={styles.touch}
      onPress={onPress}
    >
      <View
        style={[
          styles.box,
          { backgroundColor: colors.secondaryContainer },
          disabled && styles.disabled,
        ]}
      >
        <Icon source={icon} size={16} color={colors.onSecondaryContainer} />
      </View>
    </TouchableRipple>
  );
}

/**
 * The touch area is 25 + 2 × 9.5 = 44 wide and high, and the negative margin brings its place in
 * the row back to 25. Change padding and margin together, and keep the radius of 22 at half of 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  number: { width: 40, textAlign: "center" },
  // The finger's room around the box takes no place in the row.
  touch: { padding: 9.5, margin: -9.5, borderRadius: 22 },
  box: { width: 25, height: 25, alignItems: "center", justifyContent: "center", borderRadius: 6 },
  disabled: { opacity: 0.4 },
});
