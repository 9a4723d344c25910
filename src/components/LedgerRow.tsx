/*
 * Draws one row of an account's ledger from ready values, with the reason at the left, the date
 * above the amount at the right, and a divider below. It formats nothing, so an amount appears
 * just as it was passed.
 */
import { StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

interface LedgerRowProps {
  reason?: string;
  date?: string;
  amount?: number | string;
}

/** One change of an account: what it was for, when, and how much. */
export function LedgerRow({ reason, date, amount }: LedgerRowProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <View style={styles.row}>
        <Text variant="bodyLarge" style={styles.reason}>
          {reason}
        </Text>
        <View style={styles.end}>
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {date}
          </Text>
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {amount}
          </Text>
        </View>
      </View>
      <Divider />
    </>
  );
}

/**
 * The reason takes the width that the right column leaves, so a long one wraps there instead of
 * pushing the date and amount off the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  reason: { flex: 1 },
  end: { alignItems: "flex-end" },
});
