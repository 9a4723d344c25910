import { defaultQueryClient } from "lib-native";

import { flushCreditPopUpWindow } from "../credit/creditQueries";
import { lastWithdrawDetailKey } from "../credit/drawQueries";
import { refreshCredit } from "../credit/refreshCredit";

/** What a draw changes: the credit, and the latest application. */
export const refreshDraws = () =>
  Promise.all([
    refreshCredit(),
    defaultQueryClient.invalidateQueries({ queryKey: [lastWithdrawDetailKey] }),
    flushCreditPopUpWindow(),
  ]);
