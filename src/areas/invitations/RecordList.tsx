/*
 * Gives the invitation pages their common list: login first, then one load, then a card around
 * whatever the caller renders. Callers supply the request and the inside of a card, for which
 * RecordLine draws a label with its value. Loading, failure and emptiness are dealt with here, so
 * callers see only records.
 */
import { recordsOf, RequireLogin, useVisitData, WholeList, type ApiEnvelope } from "lib-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, useBottomInset } from "../../components";

interface RecordListProps<Item> {
  load: () => Promise<ApiEnvelope<Item[] | null>>;
  render: (item: Item) => ReactNode;
}

/**
 * A member's list that comes whole, a card for each record; one that was refused is empty. Who has to
 * log in first finds it filled afterwards.
 */
export const RecordList = <Item extends { id: number | string }>(props: RecordListProps<Item>) => (
  <RequireLogin>
    <Records {...props} />
  </RequireLogin>
);

/**
 * A component of its own, so that its hooks, and with them the request, start only once
 * RequireLogin draws it.
 */
function Records<Item extends { id: number | string }>(props: RecordListProps<Item>) {
  const { load, render } = props;
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { data, failed, retry } = useVisitData(async () => recordsOf((await load()).payload), {
    asksAfterLogin: true,
  });

  // The order matters: undefined means no answer yet, an empty array an answer without records.
  // Retry is offered only after a failure, not while waiting.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  if (data.length === 0) return <Nodata />;
  return (
    <WholeList
      rows={data}
      renderRow={(item) => (
        <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
          {render(item)}
        </Surface>
      )}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.list, { paddingBottom: 16 + bottom }]}
    />
  );
}

/**
 * The value comes ready to be shown, currency sign included.
 */
interface RecordLineProps {
  label: string;
  value: string;
  strong?: boolean;
}

export function RecordLine({ label, value, strong }: RecordLineProps) {
  const variant = strong ? "titleMedium" : "bodyMedium";

  return (
    <View style={styles.line}>
      <Text variant={variant} style={styles.label}>
        {label}
      </Text>
      <Text variant={variant}>{value}</Text>
    </View>
  );
}

/**
 * The label takes the remaining width and wraps, so the value keeps to the right.
 */
const styles = StyleSheet.create({
  list: { width: "90%", alignSelf: "center", paddingTop: 16 },
  card: { padding: 16, gap: 8, borderRadius: 12 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  label: { flex: 1 },
});
