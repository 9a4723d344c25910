/*
 * Checks what a login does to the query cache and to the stored token, using the default query
 * client directly and no screens. The first case goes through the keys that must be let go; the
 * second covers entries that are judged by when they came.
 */
import { defaultQueryClient, httpGet, keyValueStore } from "lib-native";

import { answerNext } from "../../../test/world";
import { CUSTOMIZE_KEY } from "../campaigns/customizeKey";
import { afterLoginSuccessClearCache } from "./memberCaches";

/**
 * Gives undefined for a key the cache does not hold, so a missing entry also shows up among those
 * not stale.
 */
const isStale = (queryKey: unknown[]) => defaultQueryClient.getQueryState(queryKey)?.isInvalidated;

test("a login lets go of everything the cache held of the one before, without a wait", async () => {
  const held = [
    ["/api/v2/member/velko/balance"],
    ["/api/public/user/point/getBalancePoint"],
    ["/api/public/getCurrentUser"],
    ["userInfo"],
    ["lumora"],
    ["withdrawShow"],
    ["cartInfo"],
    ["authInfo"],
    ["/api/public/hasNewUserWithdrawal"],
    [CUSTOMIZE_KEY, { jsVersion: 7, appVersion: "3.1.2" }],
    ["/api/public/creditInfo"],
    ["/api/v2/public/spread/award/awardAndPeriod"],
  ];
  for (const key of held) defaultQueryClient.setQueryData(key, {});
  // Depends on no member, so a login has to leave it alone.
  defaultQueryClient.setQueryData(["/api/public/categorys"], {});
  await keyValueStore.setItem("LoginToken", "old");

  // Not awaited: the entries must be marked by the time the call returns, before any answer has
  // come.
  afterLoginSuccessClearCache();
  expect(held.filter((key) => !isStale(key))).toEqual([]);
  expect(isStale(["/api/public/categorys"])).toBe(false);
  expect(await keyValueStore.getItem("LoginToken")).toBeNull();
});

test("what came since the server had asked who somebody is comes anew, a list without its code too", async () => {
  // One second older than the refusal below, and therefore kept.
  defaultQueryClient.setQueryData(["before"], [], { updatedAt: Date.now() - 1000 });
  await answerNext({ request: "GET /api/public/categorys", reply: { code: -2 } });
  // Turns the refusal into an empty list without a code, so only its time can give it away.
  const queryFn = async () => (await httpGet<unknown[]>("/api/public/categorys")).payload ?? [];
  await defaultQueryClient.fetchQuery({ queryKey: ["refused"], queryFn });

  await afterLoginSuccessClearCache();
  expect(isStale(["refused"])).toBe(true);
  expect(isStale(["before"])).toBe(false);

  // The login before has used up the time of the refusal, so what comes now stays.
  defaultQueryClient.setQueryData(["later"], []);
  await afterLoginSuccessClearCache();
  expect(isStale(["later"])).toBe(false);
});
