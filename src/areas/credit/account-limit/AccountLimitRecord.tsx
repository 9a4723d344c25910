import { message, Spinner, TryAgain } from "lib-native";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import { Button, Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";
import { useAccountLimitRecordPage, type AccountLimitChange } from "./accountLimits";

const isAtEnd = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) =>
  contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;

/** How the member's credit limit has changed. */
export default function AccountLimitRecord() {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const records = useAccountLimitRecordPage();

  return (
    <ScrollView
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}
      refreshControl={
        <RefreshControl refreshing={records.refreshing} onRefresh={records.refresh} />
      }
      onScrollEndDrag={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        if (isAtEnd(nativeEvent)) records.loadMore();
      }}
    >
      {records.items.map((change) => (
        <Change key={change.id} change={change} />
      ))}
      <Footer records={records} />
    </ScrollView>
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

function Footer({ records }: { records: ReturnType<typeof useAccountLimitRecordPage> }) {
  const { colors } = useTheme<MD3Theme>();

  if (records.loading || records.refreshing || records.loadingMore) {
    return <Spinner size="large" style={styles.footer} />;
  }
  if (records.hasMore) {
    return (
      <Button style={styles.more} contentStyle={styles.button} onPress={records.loadMore}>
        {message("/i3ADu")}...
      </Button>
    );
  }
  if (records.failed) return <TryAgain onPress={records.refresh} />;
  return (
    <Text style={[styles.footer, styles.end, { color: colors.onSurfaceVariant }]}>
      {message("KrlZeg")}
    </Text>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingVertical: 12 },
  type: { flex: 1 },
  right: { alignItems: "flex-end", gap: 2 },
  footer: { padding: 24 },
  end: { textAlign: "center" },
  more: { marginTop: 8, alignSelf: "center" },
  button: { height: 44, paddingHorizontal: 16 },
});
