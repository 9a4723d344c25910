/*
 * Draws a title on the left and an amount on the right, each with an optional note below it. The
 * same row is returned plain or wrapped in a ripple, depending on whether it can be pressed.
 */
import { StyleSheet, View } from "react-native";
import { Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

interface BillRowProps {
  title?: string;
  /**
   * Already formatted by the caller; the row adds no currency sign.
   */
  amount: string;
  /** Stands below the title. */
  note?: string;
  /** Stands below the amount. */
  amountNote?: string;
  onPress?: () => void;
}

/** One line of a list around the monthly bills. */
export function BillRow({ title, amount, note, amountNote, onPress }: BillRowProps) {
  const { colors } = useTheme<MD3Theme>();

  // A plain row is one element for a screen reader. With onPress the ripple takes that part, so
  // the inner view gives it up. The notes are tested with !! because React Native does not accept
  // a bare empty text inside a View.
  const row = (
    <View accessible={!onPress} style={styles.row}>
      <View style={styles.texts}>
        <Text variant="bodyLarge">{title}</Text>
        {!!note && (
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {note}
          </Text>
        )}
      </View>
      <View style={styles.amount}>
        <Text variant="titleMedium" style={{ color: colors.primary }}>
          {amount}
        </Text>
        {!!amountNote && (
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {amountNote}
          </Text>
        )}
      </View>
    </View>
  );
  if (!onPress) return row;
  return (
    <TouchableRipple accessibilityRole="button" onPress={onPress}>
      {row}
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  texts: { flex: 1, gap: 2 },
  amount: { flexShrink: 1, alignItems: "flex-end", gap: 2 },
});
