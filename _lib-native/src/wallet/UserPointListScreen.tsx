/*
 * Lists the member's point records, newest query state first turned into pages and then into one
 * flat run of rows. The exported screen only adds the `AuthWrapper`; the inner component holds the
 * query, the refresh of the first page and the retry, and hands them to `PagedScroll`.
 */
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Line } from "../components/Line";
import { AuthWrapper } from "../guards/AuthWrapper";
import { PagedScroll } from "../lists/PagedScroll";
import { useFirstPageRefresh } from "../lists/useFirstPageRefresh";
import { useRetry } from "../visit/useRetry";
import { userPointRecordsQueryKey } from "./flushRedPackets";
import { userPointRecordsQueryFn, useUserPointRecords, type PointLogRecord } from "./pointRecords";

/** It needs nothing of the chat, and is there whether that has started or not. */
export function UserPointListScreen() {
  return (
    <AuthWrapper>
      <UserPointList />
    </AuthWrapper>
  );
}

export default UserPointListScreen;

/** Every coin that came or went. */
function UserPointList() {
  const query = useUserPointRecords();
  // Passed on only while the first load runs, so it shows up once `useLate` has counted ten
  // seconds without data.
  const onRetry = useRetry(query);
  const { refreshing, refresh } = useFirstPageRefresh(userPointRecordsQueryKey, () =>
    userPointRecordsQueryFn({}),
  );
  const pages = query.data?.pages ?? [];
  // False while there are no pages yet; one page without a next one is enough to end the list.
  const isEnd = pages.some(({ hasNext }) => !hasNext);

  return (
    <PagedScroll
      loading={query.isLoading || query.isFetchingNextPage}
      isEnd={isEnd}
      loadMore={() => {
        // `fetchNextPage` would by default cut off a fetch that is under way, so a scroll or press
        // during one, or during a refresh, does nothing.
        if (!isEnd && !query.isFetching && !refreshing) void query.fetchNextPage();
      }}
      refreshing={refreshing}
      refresh={() => void refresh()}
      onRetry={query.isLoading ? onRetry : undefined}
    >
      {pages.flatMap(({ data }, page) =>
        data.map((record, place) => <LogItem key={`${page} ${place}`} record={record} />),
      )}
    </PagedScroll>
  );
}

/**
 * The amount is drawn as it comes: no sign is added for coins that came or went.
 */
function LogItem({ record }: { record: PointLogRecord }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <View style={styles.row}>
        <Text variant="bodyLarge" style={styles.source}>
          {record.pointSourceString}
        </Text>
        <View>
          <Text variant="bodySmall" style={[styles.right, { color: colors.onSurfaceVariant }]}>
            {record.createdTimeTh}
          </Text>
          <Text variant="titleMedium" style={styles.right}>
            {record.offsetPoint} Velko
          </Text>
        </View>
      </View>
      <Line borderColor={colors.outlineVariant} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  source: { flex: 1 },
  right: { textAlign: "right" },
});
