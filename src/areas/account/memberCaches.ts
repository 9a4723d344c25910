import {
  clearVelkoBalance,
  defaultQueryClient,
  forgetCurrentUser,
  isRecord,
  keyValueStore,
  refreshAll,
  removeToken,
  startTokenGeneration,
  tokenGeneration,
} from "lib-native";

import { cartInfoQueryKey } from "../orders/cart/cartInfoQueryKey";
import { authInfoKey } from "../credit/authInfoKey";
import { creditInfoKey } from "../credit/creditInfoKey";
import { lumoraQueryKey } from "../credit/lumoraQueryKey";
import { showQueryKey } from "../credit/showQueryKey";
import { CUSTOMIZE_KEY } from "../campaigns/customizeKey";
import { flushCurrentUser } from "./currentUser";
import { hasNewUserWithdrawalKey, memberScoreQueryKey } from "./memberQueries";
import { flushMemberSpreadPeriod } from "./memberSpreadPeriod";
import { userInfoQueryKey } from "./userInfo";

const flush = (key: string) => defaultQueryClient.invalidateQueries({ queryKey: [key] });

/** What was refused for want of a login is there to be seen now. */
const flushRefused = () =>
  defaultQueryClient.invalidateQueries({
    predicate: ({ state: { data } }) => isRecord(data) && data.code === -2,
  });

async function flushInTurn(keys: string[]): Promise<void> {
  for (const key of keys) await flush(key);
}

/** After a login or a new password: everything is asked for anew, and nobody waits for it. */
export function afterLoginSuccessClearCache(): void {
  void keyValueStore.removeItem("LoginToken");
  void clearVelkoBalance();
  void flushCurrentUser();
  for (const key of [
    userInfoQueryKey,
    lumoraQueryKey,
    memberScoreQueryKey,
    showQueryKey,
    cartInfoQueryKey,
    authInfoKey,
    hasNewUserWithdrawalKey,
    CUSTOMIZE_KEY,
    creditInfoKey,
  ]) {
    void flush(key);
  }
  void flushRefused();
  void flushMemberSpreadPeriod();
}

/** After a registration: the page closes on a member who is already known. */
export const refreshNewMember = () =>
  refreshAll(
    flushCurrentUser().then(() =>
      flushInTurn([
        userInfoQueryKey,
        lumoraQueryKey,
        memberScoreQueryKey,
        showQueryKey,
        authInfoKey,
        cartInfoQueryKey,
      ]),
    ),
    flushRefused(),
  );

/**
 * After the server has logged the member out. The keys go last, and in any case: a refresh that hangs
 * must not keep them. Whoever logs in meanwhile keeps the new ones.
 */
export async function forgetLogin(): Promise<void> {
  const ended = startTokenGeneration();
  await refreshAll(
    flushCurrentUser()
      .then(() =>
        flushInTurn([
          userInfoQueryKey,
          lumoraQueryKey,
          memberScoreQueryKey,
          showQueryKey,
          cartInfoQueryKey,
          authInfoKey,
          creditInfoKey,
        ]),
      )
      .then(flushMemberSpreadPeriod),
  );
  if (ended !== tokenGeneration()) return;
  await Promise.all([keyValueStore.removeItem("LoginToken"), removeToken(ended)]);
  forgetCurrentUser();
}
