import { message } from "../i18n/texts";
import type { Records } from "../press/useWrite";
import { defaultQueryClient } from "../query/queryClient";
import { userPointRecordsQueryKey } from "./flushRedPackets";
import { flushPointBalanceQuery } from "./pointBalance";
import { clearVelkoBalance } from "./velkoBalance";

export const pointIndexKey = "/api/member/point/index";

/**
 * The balance stands in three queries, one for each family of screens. Whatever earns, spends or moves
 * coins refreshes them all, or two open pages show two balances. The log begins anew: whoever looks there
 * for a transfer whose reply got lost must not take former rows for the answer.
 */
export const refreshCoins = (): Promise<unknown> =>
  Promise.all([
    flushPointBalanceQuery(),
    clearVelkoBalance(),
    defaultQueryClient.invalidateQueries({ queryKey: [pointIndexKey] }),
    defaultQueryClient.resetQueries({ queryKey: [userPointRecordsQueryKey] }),
  ]);

/** Tells whether coins have moved. With the log, the balance beside a fee begins anew. */
export const coinRecords: Records = {
  title: () => message("LIk3GP"),
  forget: () =>
    Promise.all(
      [userPointRecordsQueryKey, pointIndexKey].map((key) =>
        defaultQueryClient.resetQueries({ queryKey: [key] }),
      ),
    ),
};
