/*
 * Lists a member's marketing awards, each with its time and amount. One query brings them all;
 * until it has data the loading page stands in with a way to retry, and an empty list is answered
 * with a text.
 */
import { LoadingPage, message, recordsOf, useRetry } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useMarketingAwardRecordInfo } from "./cashCollection";

/** Every reward that came beside the monthly commission. */
export default function MarketingAwardRecordScreen() {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const awards = useMarketingAwardRecordInfo();
  const onRetry = useRetry(awards);
  const records = recordsOf(awards.data?.payload);

  // Goes by the data and not by a loading flag, so rows that are there stay while they are asked
  // for again.
  if (!awards.data) return <LoadingPage onRetry={onRetry} />;
  // The inset is added to the padding, so an inset of 34 leaves 54 under the last row.
  return (
    <ScrollView contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 20 + bottom }}>
      {records.map(({ id, addAmountTimeTH, addAmount }) => (
        <View key={id} style={[styles.row, { borderColor: colors.outlineVariant }]}>
          <Text style={styles.time}>{addAmountTimeTH}</Text>
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {addAmount}฿
          </Text>
        </View>
      ))}
      {records.length === 0 && <Text style={styles.nothing}>{message("bF4W9Q")}</Text>}
    </ScrollView>
  );
}

/**
 * The time takes the free width, which pushes the amount to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  time: { flex: 1 },
  nothing: { padding: 48, textAlign: "center" },
});
