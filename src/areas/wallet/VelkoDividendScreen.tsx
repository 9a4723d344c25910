/*
 * Shows a table of months and the coins earned in each, read through a query whose key and
 * function belong to the credit pages. Whatever is cached under that key is therefore shared with
 * them. The page only draws the reply; it calculates no rate itself.
 */
import { useQuery } from "@tanstack/react-query";
import { recordsOf, strings } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Divider, Text } from "react-native-paper";

import { useBottomInset } from "../../components";
import {
  velkoDividendHistoryQueryFn,
  velkoDividendHistoryQueryKey,
} from "../credit/creditIndexQueries";

/** What a hundred coins have earned each month. */
export default function VelkoDividendScreen() {
  const bottom = useBottomInset();
  // The key and the function have to stay a pair: another function under the same key would hand
  // its result to the other users of that key.
  const { data } = useQuery({
    queryKey: [velkoDividendHistoryQueryKey],
    queryFn: velkoDividendHistoryQueryFn,
  });
  // Rows are made only from an array. The month is the key of its row, so two records of the same
  // month would clash.
  const months = Array.isArray(data) ? recordsOf(data) : undefined;

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: 16 + bottom }]}>
      <Text variant="titleMedium">{strings("velko_month_dividend_rate")}:</Text>
      {months?.map(({ month, velkos }) => (
        <View key={month}>
          <View style={styles.row}>
            <Text style={styles.month}>{month}</Text>
            <Text style={[styles.month, styles.coins]}>{velkos}</Text>
          </View>
          <Divider />
        </View>
      ))}
      {(!data || months?.length === 0) && (
        <Text style={styles.nothing}>{strings("public_nodata")}</Text>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 4 },
  row: { flexDirection: "row", alignItems: "center", minHeight: 44 },
  month: { flex: 1, fontSize: 16 },
  coins: { textAlign: "center" },
  nothing: { marginTop: 150, textAlign: "center" },
});
