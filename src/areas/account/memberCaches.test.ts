import { defaultQueryClient, keyValueStore } from "lib-native";

import { CUSTOMIZE_KEY } from "../campaigns/customizeKey";
import { afterLoginSuccessClearCache } from "./memberCaches";

const isStale = (queryKey: unknown[]) => defaultQueryClient.getQueryState(queryKey)?.isInvalidated;

test("a login lets go of everything the cache held of the one before, without a wait", async () => {
  const held = [
    ["/api/v2/member/velko/balance"],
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
  defaultQueryClient.setQueryData(["/api/public/categorys"], {});
  await keyValueStore.setItem("LoginToken", "old");

  afterLoginSuccessClearCache();
  expect(held.filter((key) => !isStale(key))).toEqual([]);
  expect(isStale(["/api/public/categorys"])).toBe(false);
  expect(await keyValueStore.getItem("LoginToken")).toBeNull();
});
