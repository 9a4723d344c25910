import { PagedScroll } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useAccountLimitRecordPage, type AccountLimitChange } from "./accountLimits";

/** How the member's credit limit has changed. */
export default function AccountLimitRecord() {
  const records = useAccountLimitRecordPage();
  const { items, loading, loadingMore, refreshing, failed, hasMore } = records;

  return (
    <PagedScroll
      loading={loading || loadingMore || refreshing}
      isEnd={!hasMore}
      loadMore={records.loadMore}
      refreshing={refreshing}
      refresh={records.refresh}
      onRetry={failed && !hasMore && !refreshing ? records.refresh : undefined}
    >
      <View style={styles.content}>
        {items.map((change) => (
          <Change key={change.id} change={change} />
        ))}
      </View>
    </PagedScroll>
  );
}

function Change({ change }: { change: AccountLimitChange }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <View style={styles.row}>
        <Text variant="bodyLarge" style={styles.type}>
          {change.changeTypeText}
        </Text>
        <View style={styles.right}>
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {change.createdDateTh}
          </Text>
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {change.changeValue}
          </Text>
        </View>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingVertical: 12 },
  type: { flex: 1 },
  right: { alignItems: "flex-end", gap: 2 },
});
