/*
 * Shows the loading view until the product has answered, and from then on a scrolling list with
 * one card per record. The caller decides through renderRecord what stands in a card; the list
 * supplies the frame, the spacing and the colours for light and dark.
 */
import { recordsOf, type Retry } from "lib-native";
import type { ReactElement } from "react";
import { FlatList, Image, StyleSheet, useWindowDimensions, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { shopPictures } from "../../../../assets/shop";
import { Loading } from "../../../components";

/**
 * Record is a type parameter here and hides TypeScript's utility type of the same name.
 */
interface RecordListProps<Record> {
  loaded: boolean;
  /** Absent where the product has none at all. */
  records?: Record[] | null;
  /** Given when the product did not get through. */
  onRetry?: Retry;
  renderRecord: (record: Record) => ReactElement;
}

/** What people have written about a product, a card each. */
export function RecordList<Record extends object>(props: RecordListProps<Record>) {
  const { loaded, records, onRetry, renderRecord } = props;
  const { colors, dark } = useTheme();
  const { height } = useWindowDimensions();

  // Comes after the hooks, which must run in the same order on every render.
  if (!loaded) return <Loading onRetry={onRetry} />;
  // The picture for no data depends on records being absent: with null it shows, with an empty
  // array the list stays blank.
  return (
    <FlatList
      style={[styles.page, { backgroundColor: dark ? colors.background : "#F4F5F9" }]}
      contentContainerStyle={styles.content}
      data={recordsOf(records)}
      keyExtractor={(_, place) => String(place)}
      renderItem={({ item }) => (
        <View
          style={[styles.card, { backgroundColor: dark ? colors.elevation.level2 : "#FFFFFF" }]}
        >
          {renderRecord(item)}
        </View>
      )}
      ListEmptyComponent={
        records ? null : (
          <View style={[styles.empty, { marginTop: height * 0.1 }]}>
            <Image source={shopPictures.no_reviews} style={styles.picture} />
            <Text>ไม่มีข้อมูลอีกแล้ว</Text>
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 12, gap: 12 },
  card: { padding: 16, gap: 8, borderRadius: 12 },
  empty: { alignItems: "center", gap: 12 },
  picture: { width: 160, height: 120 },
});
