import { defaultQueryClient } from "lib-native";

import { flushCreditAndWithdrawInfo, flushCreditPopUpWindow } from "../credit/creditQueries";
import { lastWithdrawDetailKey, withdrawalIndexPageKey } from "../credit/drawQueries";
import { lumoraQueryKey } from "../credit/lumoraQueryKey";

/** What a draw changes: the credit, how much can still be drawn, and the latest application. */
export const refreshDraws = () =>
  Promise.all([
    ...[withdrawalIndexPageKey, lastWithdrawDetailKey, lumoraQueryKey].map((key) =>
      defaultQueryClient.invalidateQueries({ queryKey: [key] }),
    ),
    flushCreditAndWithdrawInfo(),
    flushCreditPopUpWindow(),
  ]);
