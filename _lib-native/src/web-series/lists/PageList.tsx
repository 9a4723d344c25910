import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { useState } from "react";

import { atEnd } from "../../lists/atEnd";
import { RestWhileCovered } from "../../lists/RestWhileCovered";
import { itemsOf, loadMore, type Pages } from "../pages";
import { MorePage } from "./MorePage";

type PageListProps<Item> = Pick<
  FlashListProps<Item>,
  | "renderItem"
  | "keyExtractor"
  | "numColumns"
  | "extraData"
  | "contentContainerStyle"
  | "ListEmptyComponent"
> & {
  pages: Pages<Item>;
  /** Asks for more before the end is reached; otherwise when a drag ends there. */
  loadsAhead?: boolean;
  /** Any request shows at the top, not only one that a pull has begun. */
  showsFetching?: boolean;
  /** Else the end stands under the list, where its screen puts it. */
  hasFooter?: boolean;
  onRefreshed?: () => unknown;
};

/** Rows of all loaded pages, recycled while scrolling. */
export function PageList<Item extends object>(props: PageListProps<Item>) {
  const { pages, loadsAhead, showsFetching, hasFooter = true, onRefreshed, ...list } = props;
  const [pulled, setPulled] = useState(false);
  const more = () => loadMore(pages);

  const refresh = async () => {
    setPulled(true);
    await pages.refetch();
    onRefreshed?.();
    setPulled(false);
  };

  return (
    <RestWhileCovered>
      <FlashList
        {...list}
        data={itemsOf(pages)}
        onEndReachedThreshold={0.3}
        onEndReached={loadsAhead ? more : undefined}
        onScrollEndDrag={(event) => {
          if (!loadsAhead && atEnd(event)) more();
        }}
        refreshing={pulled || (!!showsFetching && pages.isFetching)}
        onRefresh={() => void refresh()}
        ListFooterComponent={hasFooter ? <MorePage pageInfo={pages} /> : null}
      />
    </RestWhileCovered>
  );
}
