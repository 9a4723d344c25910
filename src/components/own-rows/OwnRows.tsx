/*
 * Draws the state of `useOwnRows` as a list of cards, or a loading block in its place. A reload
 * that covers the rows is looked at first, then a list that has not arrived, and what gets past
 * both is drawn as a list. Above the rows stands a button to try again when they are stale or
 * could not be read.
 */
import { ownText, TryAgain, WholeList } from "lib-native";
import type { ReactElement } from "react";
import {
  Image,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
} from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { Loading } from "../Loading";
import type { OwnRowsState } from "./useOwnRows";

interface OwnRowsProps<Row extends { id: number | string }> {
  list: OwnRowsState<Row>;
  emptyPicture: ImageSourcePropType;
  /** Shows the loading block in place of the rows while they are read anew. */
  coversReload?: boolean;
  /** Shows no loading block at all. */
  quiet?: boolean;
  /**
   * Gives the content only; the card around it, with its padding and gaps, is drawn here.
   */
  renderRow: (row: Row) => ReactElement;
}

/** The rows of `useOwnRows`, a card each. */
export function OwnRows<Row extends { id: number | string }>(props: OwnRowsProps<Row>) {
  const { list, emptyPicture, coversReload = false, quiet = false, renderRow } = props;
  const { rows, failed, refused, retry, reloading, stale, reload } = list;
  const { colors } = useTheme<MD3Theme>();
  // Follows the window as it changes: the empty block starts a fifth of the way down, 160 for a
  // height of 800.
  const { height } = useWindowDimensions();

  if (reloading && coversReload) return <Loading />;
  // A refused list passes with `rows` undefined and is drawn without rows; the picture for an
  // empty list stays away too, since it needs `rows`.
  if (!rows && !refused && !quiet) return <Loading onRetry={failed ? retry : undefined} />;
  // Stale rows come first: `reload` without a row only reads the list again and takes none away.
  // `retry` is for a list that never arrived, which gets this far only when it is `quiet` or
  // refused.
  const again = stale ? () => void reload() : !rows && failed ? retry : undefined;
  return (
    <SafeAreaView
      edges={["bottom"]}
      style={[styles.page, { backgroundColor: colors.elevation.level1 }]}
    >
      <WholeList
        rows={rows ?? []}
        renderRow={(row) => (
          <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
            {renderRow(row)}
          </Surface>
        )}
        ListHeaderComponent={again && <TryAgain onPress={again} />}
        ListHeaderComponentStyle={styles.again}
        ListEmptyComponent={
          rows && !stale ? (
            <View style={[styles.empty, { marginTop: height * 0.2 }]}>
              <Image source={emptyPicture} style={styles.picture} />
              <Text>{ownText("nothingYet")}</Text>
            </View>
          ) : undefined
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 12 },
  again: { marginBottom: 12 },
  card: { padding: 12, gap: 12, borderRadius: 12 },
  empty: { alignItems: "center", gap: 16 },
  picture: { width: 160, height: 120 },
});
