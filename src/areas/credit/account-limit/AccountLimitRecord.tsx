/*
 * Lists the changes of the credit limit page by page, one ledger row for each.
 */
import { PagedScroll } from "lib-native";

import { LedgerRow } from "../../../components/LedgerRow";
import { useAccountLimitRecordPage } from "./accountLimits";

/** How the member's credit limit has changed. */
export default function AccountLimitRecord() {
  const records = useAccountLimitRecordPage();
  const { items, loading, loadingMore, refreshing, failed, hasMore } = records;

  // A retry is offered only when loading failed, no further page is known and no refresh is
  // running. It starts the list afresh; where more pages are known, loadMore stays the way on.
  return (
    <PagedScroll
      loading={loading || loadingMore || refreshing}
      isEnd={!hasMore}
      loadMore={records.loadMore}
      refreshing={refreshing}
      refresh={records.refresh}
      onRetry={failed && !hasMore && !refreshing ? records.refresh : undefined}
    >
      {items.map(({ id, changeTypeText, createdDateTh, changeValue }) => (
        <LedgerRow key={id} reason={changeTypeText} date={createdDateTh} amount={changeValue} />
      ))}
    </PagedScroll>
  );
}
