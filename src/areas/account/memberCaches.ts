import {
  defaultQueryClient,
  deleteMedia,
  flushCurrentUserLogin,
  forgetCurrentUser,
  freshCurrentUser,
  isRecord,
  keyValueStore,
  refreshCoins,
  removeToken,
  startTokenGeneration,
  takeLoginAskedAt,
  tokenGeneration,
  waitForRefreshes,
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

/**
 * What was refused for want of a login is there to be seen now. Most queries keep no codes, only what
 * they made of them: an empty list, for one. So everything counts that came since the first refusal.
 */
function flushRefused(): Promise<void> {
  const since = takeLoginAskedAt();
  return defaultQueryClient.invalidateQueries({
    predicate: ({ state: { data, dataUpdatedAt, errorUpdatedAt, fetchStatus } }) =>
      fetchStatus === "idle" &&
      ((isRecord(data) && data.code === -2) || Math.max(dataUpdatedAt, errorUpdatedAt) >= since),
  });
}

async function flushInTurn(keys: string[]): Promise<void> {
  for (const key of keys) await flush(key);
}

/**
 * Until the record of who has logged in is there, the screens show whoever it was before. Without it
 * they show nobody. The record decides, not the login: a member who only logs in again keeps
 * everything that is under way.
 */
async function meetMember(...refreshes: Promise<unknown>[]): Promise<void> {
  const login = tokenGeneration();
  await waitForRefreshes(...refreshes);
  if (login === tokenGeneration() && !freshCurrentUser()) forgetCurrentUser();
}

/** After a login or a new password: everything is asked for anew, but only who is there is waited for. */
export async function afterLoginSuccessClearCache(): Promise<void> {
  const met = meetMember(flushCurrentUser());
  void keyValueStore.removeItem("LoginToken");
  // To a login that has run out the server says, without a refusal, that there are no coins.
  void refreshCoins();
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
  await met;
}

/** After a registration: the page closes on a member who is already known. */
export const refreshNewMember = () =>
  meetMember(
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

/** Whether the server says that nobody is logged in; no answer is none. */
export async function isNobodyThere(): Promise<boolean> {
  await waitForRefreshes(flushCurrentUserLogin());
  const user = freshCurrentUser();
  return !!user && !user.id;
}

/**
 * After the server has logged the member out. The keys go last, and in any case: a refresh that hangs
 * must not keep them. Whoever logs in meanwhile keeps the new ones.
 */
export async function forgetLogin(): Promise<void> {
  const ended = startTokenGeneration();
  void deleteMedia();
  await waitForRefreshes(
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
