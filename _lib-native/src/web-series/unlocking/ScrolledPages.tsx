/*
 * Puts the children into a scroll view that reads its pages anew when pulled down and loads more
 * of them when a drag ends at the bottom.
 */
import type { ReactNode } from "react";
import { RefreshControl, ScrollView, StyleSheet } from "react-native";

import { atEnd } from "../../lists/atEnd";
import { MorePage } from "../lists/MorePage";
import { loadMore, type Pages } from "../pages";

/** A short list of cards; its footer tells that it is being read anew. */
export const ScrolledPages = ({
  pages,
  children,
}: {
  /**
   * Only the paging is used here, never the rows, so records of any type fit.
   */
  pages: Pages<object>;
  children: ReactNode;
}) => (
  <ScrollView
    contentContainerStyle={styles.cards}
    refreshControl={<RefreshControl refreshing={false} onRefresh={() => void pages.refetch()} />}
    onScrollEndDrag={(event) => {
      if (atEnd(event)) loadMore(pages);
    }}
  >
    {children}
    <MorePage pageInfo={pages} />
  </ScrollView>
);

const styles = StyleSheet.create({ cards: { padding: 16, gap: 12 } });
