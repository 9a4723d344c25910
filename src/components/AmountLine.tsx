import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

interface AmountLineProps {
  label: string;
  amount: string;
  /** What the other lines come to. */
  strong?: boolean;
}

/** A line of a bill: as wide as its parent stretches it. */
export function AmountLine({ label, amount, strong = false }: AmountLineProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View accessible style={styles.line}>
      <Text variant="bodyMedium" style={styles.label}>
        {label}:
      </Text>
      <Text variant={strong ? "titleLarge" : "titleMedium"} style={{ color: colors.primary }}>
        {amount}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
    minHeight: 28,
  },
  label: { flexShrink: 1 },
});
