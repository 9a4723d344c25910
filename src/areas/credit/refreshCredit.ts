import { defaultQueryClient } from "lib-native";

import { flushUserInfoQuery } from "../account/userInfo";
import { flushCreditAndWithdrawInfo } from "./creditQueries";
import { withdrawalIndexPageKey } from "./drawQueries";
import { lumoraQueryKey } from "./lumoraQueryKey";

/** After whatever spends credit, gives it back or changes the limit: every page that shows it. */
export const refreshCredit = () =>
  Promise.all([
    flushCreditAndWithdrawInfo(),
    flushUserInfoQuery(),
    ...[lumoraQueryKey, withdrawalIndexPageKey].map((key) =>
      defaultQueryClient.invalidateQueries({ queryKey: [key] }),
    ),
  ]);
