import { useQueryClient, type InfiniteData } from "@tanstack/react-query";
import { AuthWrapper, DatabaseWrapper, message, Spinner } from "lib-native";
import { useState } from "react";
import {
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { Button, Divider, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import {
  consumeRecordsQueryFn,
  consumeRecordsQueryKey,
  useExchangeConsumeRecords,
  type ConsumeLog,
  type ConsumeLogPage,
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
  const { bottom } = useSafeAreaInsets();
  const { data, isFetchingNextPage, isLoading, fetchNextPage } = useExchangeConsumeRecords();
  const { refreshing, refresh } = useFirstPageRefresh();
  const pages = data?.pages ?? [];
  const ended = pages.some(({ hasNext }) => !hasNext);
  const loading = isLoading || isFetchingNextPage;

  const loadMore = () => {
    // A page that comes after a refresh has begun would belong to the former list.
    if (!ended && !loading && !refreshing) void fetchNextPage();
  };
  const endDrag = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    if (contentOffset.y + layoutMeasurement.height >= contentSize.height - 1) loadMore();
  };

  return (
    <ScrollView
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
      contentContainerStyle={{ paddingBottom: 16 + bottom }}
      onScrollEndDrag={endDrag}
    >
      {pages.map((page, number) =>
        page.data.map((record, place) => <LogItem key={`${number}-${place}`} record={record} />),
      )}
      <View style={styles.footer}>
        {loading && <Spinner size="large" />}
        {!loading && ended && <Text>{message("KrlZeg")}</Text>}
        {!loading && !ended && (
          <Button contentStyle={styles.button} onPress={loadMore}>
            {message("/i3ADu")}...
          </Button>
        )}
      </View>
    </ScrollView>
  );
}

/** Begins the list anew once its first page is there; until then, and without it, all rows stay. */
function useFirstPageRefresh() {
  const client = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);

  const refresh = async () => {
    setRefreshing(true);
    try {
      const first = await consumeRecordsQueryFn({});
      await client.cancelQueries({ queryKey: [consumeRecordsQueryKey] });
      client.setQueryData<InfiniteData<ConsumeLogPage, number>>([consumeRecordsQueryKey], {
        pages: [first],
        pageParams: [0],
      });
    } catch {
      // The request layer has told the person what failed on its way.
    } finally {
      setRefreshing(false);
    }
  };

  return { refreshing, refresh };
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
  footer: { minHeight: 72, alignItems: "center", justifyContent: "center" },
  button: { height: 44 },
});
