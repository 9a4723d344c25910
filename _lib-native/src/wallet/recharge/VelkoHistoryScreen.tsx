import { useEffect } from "react";
import { View } from "react-native";

import { PagedScroll } from "../../lists/PagedScroll";
import { refreshCoins } from "../refreshCoins";
import { useVelkoRechargeHistoryPage } from "../rechargeRequests";
import { VelkoHistoryItem } from "./VelkoHistoryItem";

/** What became of each proof that the member has handed in. */
export function VelkoHistoryScreen() {
  const list = useVelkoRechargeHistoryPage();
  const { items, loading, loadingMore, refreshing, failed, hasMore, refresh } = list;
  const credited = items.filter(({ authStatus }) => authStatus === "SUCCESS").length;

  // Coins come without any doing of this phone, also once the list has been read: the page below finds
  // out about them when the list tells of more, and when it closes.
  useEffect(() => () => void refreshCoins(), [credited]);

  return (
    <PagedScroll
      loading={loading || loadingMore || refreshing}
      isEnd={!hasMore && !failed}
      loadMore={failed && !hasMore ? refresh : list.loadMore}
      refreshing={refreshing}
      refresh={refresh}
    >
      <View style={{ padding: 16, gap: 12 }}>
        {items.map((record) => (
          <VelkoHistoryItem key={record.id} record={record} />
        ))}
      </View>
    </PagedScroll>
  );
}

export default VelkoHistoryScreen;
