import {
  clearVelkoBalance,
  defaultQueryClient,
  forgetCurrentUser,
  keyValueStore,
  refreshAll,
  removeToken,
  tokenGeneration,
} from "lib-native";

import { cartInfoQueryKey } from "../../pages/cart/cartInfoQueryKey";
import { authInfoKey } from "../auth-info/authInfoKey";
import { creditInfoKey } from "../lumora/creditInfoKey";
import { lumoraQueryKey } from "../lumora/lumoraQueryKey";
import { showQueryKey } from "../lumora/showQueryKey";
import { CUSTOMIZE_KEY } from "../promotion/customizeKey";
import { flushCurrentUser } from "./currentUser";
import { hasNewUserWithdrawalKey, memberScoreQueryKey } from "./memberQueries";
import { flushMemberSpreadPeriod } from "./memberSpreadPeriod";
import { userInfoQueryKey } from "./userInfo";

const flush = (key: string) => defaultQueryClient.invalidateQueries({ queryKey: [key] });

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
  );

/**
 * After the server has logged the member out. The keys go at once: a phone that keeps them still is
 * the member, and whoever logs in while the refreshes run keeps the new ones.
 */
export async function forgetLogin(): Promise<void> {
  await Promise.all([keyValueStore.removeItem("LoginToken"), removeToken()]);
  const login = tokenGeneration();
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
  if (login === tokenGeneration()) forgetCurrentUser();
}
