/*
 * Lists a product's parameters as rows of name and value. The groups are flattened into one list
 * in their given order, so groups [a, b] and [c] become the rows a, b, c without any heading
 * between them.
 */
import { recordsOf, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { scalePx2dp } from "../../../components/scaling";
import type { ParameterGroup } from "../../../store/productRecords";

/** The product's parameters, in a sheet of its page. */
export function InfoParam({ list }: { list?: ParameterGroup[] | null }) {
  const { colors } = useTheme();

  // Groups and their entries each pass through recordsOf, as either list may be missing. Rows are
  // keyed by place because two groups may use the same name.
  return (
    <View>
      <Text style={styles.title}>{strings("product_params")}</Text>
      {recordsOf(list)
        .flatMap(({ entries }) => recordsOf(entries))
        .map(({ name, value }, place) => (
          <View key={place} style={[styles.row, { borderColor: colors.outlineVariant }]}>
            <Text style={[styles.name, { color: colors.onSurfaceVariant }]}>{name}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
    </View>
  );
}

/**
 * Names have a fixed width and values take the rest, so the values line up in a column.
 */
const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 30, textAlign: "center", marginBottom: 8 },
  row: {
    flexDirection: "row",
    alignItems: "baseline",
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 0.5,
  },
  name: { width: scalePx2dp(83), fontSize: 12 },
  value: { flex: 1, fontSize: 12 },
});
