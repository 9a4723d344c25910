/*
 * Draws the list that `usePagedList` keeps as recycled rows. The `list` object drives it all: its
 * items are the rows, nearing the end calls `loadMore`, pulling down calls `refresh`. With no
 * items `EmptyList` chooses between spinner, retry and text; with items `ListEnd` does so below
 * the last row.
 */
import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";
import { RestWhileCovered } from "./RestWhileCovered";
import { TryAgain } from "./TryAgain";
import type { PagedItems } from "./usePagedList";
import { Spinner } from "../components/Spinner";

/**
 * The omitted props come from `list` alone, so a caller cannot set them beside it.
 */
type RecycledListProps<Item> = Omit<
  FlashListProps<Item>,
  "data" | "onEndReached" | "onRefresh" | "refreshing" | "ListEmptyComponent"
> & {
  list: PagedItems<Item>;
  /** What stands in an empty list, where the shared text does not fit. */
  emptyText?: string;
};

/** Rows that are recycled while scrolling, with the list's loading, empty and failed look. */
export function RecycledList<Item>({ list, emptyText, ...props }: RecycledListProps<Item>) {
  // Props spread after the threshold can replace it; those written after the spread win over the
  // caller's.
  return (
    <RestWhileCovered>
      <FlashList
        onEndReachedThreshold={1}
        {...props}
        data={list.items}
        onEndReached={list.loadMore}
        onRefresh={list.refresh}
        refreshing={list.refreshing}
        ListEmptyComponent={<EmptyList list={list} text={emptyText ?? ownText("nothingYet")} />}
        ListFooterComponent={
          <>
            {props.ListFooterComponent as React.ReactElement | undefined}
            {list.items.length > 0 && <ListEnd list={list} />}
          </>
        }
      />
    </RestWhileCovered>
  );
}

function EmptyList<Item>({ list, text }: { list: PagedItems<Item>; text: string }) {
  // Loading goes before the empty text, or a first load would look like an empty list.
  if (list.loading) return <Spinner style={styles.empty} size="large" />;
  if (list.failed) return <TryAgain onPress={list.refresh} />;
  return (
    <View style={styles.empty}>
      <Text variant="bodyLarge">{text}</Text>
    </View>
  );
}

function ListEnd<Item>({ list }: { list: PagedItems<Item> }) {
  if (list.loadingMore) return <Spinner style={styles.end} />;
  // Without `hasMore` a press would do nothing, since `loadMore` returns at once.
  if (list.failed && list.hasMore) return <TryAgain onPress={list.loadMore} />;
  return null;
}

const styles = StyleSheet.create({
  empty: { alignItems: "center", justifyContent: "center", gap: 12, padding: 48 },
  end: { padding: 16 },
});
