/*
 * Draws the records page by page for a member who is logged in. An infinite query holds the pages,
 * and the scroll container asks either for the next one or for a refresh, which works on the same
 * query key with the first page's fetch.
 */
import { AuthWrapper, PagedScroll, useFirstPageRefresh, useRetry } from "lib-native";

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
  const query = useExchangeConsumeRecords();
  const { data, isFetchingNextPage, isLoading, fetchNextPage } = query;
  const onRetry = useRetry(query);
  const { refreshing, refresh } = useFirstPageRefresh(consumeRecordsQueryKey, () =>
    consumeRecordsQueryFn({}),
  );
  const pages = data?.pages ?? [];
  // With no page yet, `some` gives false, so the list does not count as ended before the first
  // answer.
  const ended = pages.some(({ hasNext }) => !hasNext);
  const loading = isLoading || isFetchingNextPage;

  // Keys join page number and place, as places start again on each page: the second page begins
  // with "1-0".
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
      onRetry={isLoading ? onRetry : undefined}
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
