import { AuthWrapper, DatabaseWrapper, PagedScroll, useFirstPageRefresh } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import {
  consumeRecordsQueryFn,
  consumeRecordsQueryKey,
  useExchangeConsumeRecords,
  type ConsumeLog,
} from "./consumeRecords";

/** What commission has been spent on. */
export default function HistoryScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <HistoryList />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

function HistoryList() {
  const { data, isFetchingNextPage, isLoading, fetchNextPage } = useExchangeConsumeRecords();
  const { refreshing, refresh } = useFirstPageRefresh(consumeRecordsQueryKey, () =>
    consumeRecordsQueryFn({}),
  );
  const pages = data?.pages ?? [];
  const ended = pages.some(({ hasNext }) => !hasNext);
  const loading = isLoading || isFetchingNextPage;

  return (
    <PagedScroll
      loading={loading}
      isEnd={ended}
      loadMore={() => {
        // A page that comes after a refresh has begun would belong to the former list.
        if (!ended && !loading && !refreshing) void fetchNextPage();
      }}
      refreshing={refreshing}
      refresh={() => void refresh()}
    >
      {pages.map((page, number) =>
        page.data.map((record, place) => <LogItem key={`${number}-${place}`} record={record} />),
      )}
    </PagedScroll>
  );
}

function LogItem({ record }: { record: ConsumeLog }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <View style={styles.row}>
        <Text variant="bodyLarge" style={styles.use}>
          {record.consumeTypeString}
        </Text>
        <View style={styles.end}>
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {record.createdDateStr}
          </Text>
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {record.amount}
          </Text>
        </View>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  use: { flex: 1 },
  end: { alignItems: "flex-end" },
});
