/*
 * Draws a fixed table of draws and the discount they add up to, under a title and two translated
 * headings.
 */
import { message } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

/** The discount that so many draws add up to. */
const rows = [
  [1, 10],
  [3, 30],
  [5, 50],
  [7, 70],
  [10, 100],
];

export function DiscountTable() {
  const { colors } = useTheme<MD3Theme>();
  // The headings go in as row 0, which gives them the label type and shifts the data by one: [3,
  // 30] stands at place 2 and, being even, gets the tinted background. The rows keep their order,
  // so the index will do as key.
  const cells = [[message("dyNQvC"), message("EIqMDA")], ...rows];

  return (
    <View style={[styles.table, { backgroundColor: colors.surface }]}>
      <Text variant="bodyMedium" style={styles.title}>
        {message("8amWfH")}
      </Text>
      {cells.map((row, place) => (
        <View
          key={place}
          style={[styles.row, place % 2 === 0 && { backgroundColor: colors.elevation.level2 }]}
        >
          {row.map((cell, column) => (
            <Text
              key={column}
              variant={place === 0 ? "labelLarge" : "bodyMedium"}
              style={styles.cell}
            >
              {cell}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { padding: 12, borderRadius: 12 },
  title: { paddingBottom: 8 },
  row: { flexDirection: "row", paddingVertical: 6, borderRadius: 8 },
  cell: { flex: 1, textAlign: "center" },
});
