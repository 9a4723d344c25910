import { useQueryClient, type InfiniteData } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Line } from "../components/Line";
import { AuthWrapper } from "../guards/AuthWrapper";
import { DatabaseWrapper } from "../messenger/lifecycle/DatabaseWrapper";
import { userPointRecordsQueryKey } from "./flushRedPackets";
import { PagedScroll } from "./PagedScroll";
import {
  FIRST_PAGE,
  userPointRecordsQueryFn,
  useUserPointRecords,
  type PointLogRecord,
  type PointRecordPage,
} from "./pointRecords";

export function UserPointListScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <UserPointList />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default UserPointListScreen;

/** Every coin that came or went. */
function UserPointList() {
  const query = useUserPointRecords();
  const [refreshing, refresh] = useRefresh();
  const pages = query.data?.pages ?? [];
  const isEnd = pages.some(({ hasNext }) => !hasNext);

  return (
    <PagedScroll
      loading={query.isLoading || query.isFetchingNextPage}
      isEnd={isEnd}
      loadMore={() => {
        if (!isEnd && !query.isFetching && !refreshing) void query.fetchNextPage();
      }}
      refreshing={refreshing}
      refresh={() => void refresh()}
    >
      {pages.flatMap(({ data }, page) =>
        data.map((record, place) => <LogItem key={`${page} ${place}`} record={record} />),
      )}
    </PagedScroll>
  );
}

/** Asks for the first page, and lets it take the place of what is shown once it is there. */
function useRefresh(): [refreshing: boolean, refresh: () => Promise<void>] {
  const client = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const queryKey = [userPointRecordsQueryKey];

  const refresh = async () => {
    setRefreshing(true);
    try {
      const page = await userPointRecordsQueryFn({ pageParam: FIRST_PAGE });
      // An older answer must not come back over this one.
      await client.cancelQueries({ queryKey });
      client.setQueryData<InfiniteData<PointRecordPage, number>>(queryKey, {
        pages: [page],
        pageParams: [FIRST_PAGE],
      });
    } catch {
      // The request layer has told the person, and the log is as good as it was.
    } finally {
      setRefreshing(false);
    }
  };
  return [refreshing, refresh];
}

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
