import { AuthWrapper, PagedScroll, useFirstPageRefresh } from "lib-native";

import { LedgerRow } from "../../components/LedgerRow";
import {
  consumeRecordsQueryFn,
  consumeRecordsQueryKey,
  useExchangeConsumeRecords,
} from "./consumeRecords";

/** What commission has been spent on. */
export default function HistoryScreen() {
  return (
    <AuthWrapper>
      <HistoryList />
    </AuthWrapper>
  );
}

function HistoryList() {
  const { data, isFetchingNextPage, isLoading, fetchNextPage } = useExchangeConsumeRecords();
  const { refreshing, refresh } = useFirstPageRefresh(consumeRecordsQueryKey, () =>
    consumeRecordsQueryFn({}),
  );
  const pages = data?.pages ?? [];
  const ended = pages.some(({ hasNext }) => !hasNext);
  const loading = isLoading || isFetchingNextPage;

  return (
    <PagedScroll
      loading={loading}
      isEnd={ended}
      loadMore={() => {
        // A page that comes after a refresh has begun would belong to the former list.
        if (!ended && !loading && !refreshing) void fetchNextPage();
      }}
      refreshing={refreshing}
      refresh={() => void refresh()}
    >
      {pages.map((page, number) =>
        page.data.map(({ consumeTypeString, createdDateStr, amount }, place) => (
          <LedgerRow
            key={`${number}-${place}`}
            reason={consumeTypeString}
            date={createdDateStr}
            amount={amount}
          />
        )),
      )}
    </PagedScroll>
  );
}
