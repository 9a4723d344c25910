/*
 * Checks that a refused exchange of commission still resolves with its code, and that by then the
 * queries it may have touched have been invalidated in a fixed order.
 */
import { defaultQueryClient } from "lib-native";

import { logIn } from "../../../test/world";
import { exchangeLimitAction } from "./exchangeOffer";

const refreshed = () =>
  jest
    .mocked(defaultQueryClient.invalidateQueries)
    .mock.calls.map(([filters]) => filters?.queryKey?.[0]);

beforeEach(() => logIn("0822222222", "lumora2"));
afterEach(() => jest.restoreAllMocks());

test("a refused exchange refreshes what it might have changed before anybody hears of it", async () => {
  // The spy must come before the exchange, since `refreshed` reads its recorded calls.
  jest.spyOn(defaultQueryClient, "invalidateQueries");
  await expect(exchangeLimitAction(77)).resolves.toMatchObject({ code: 1 });
  expect(refreshed()).toEqual([
    "/api/member/cashcollectionInfo",
    "/api/v2/member/spread/exchange/getExchangeInfo",
    "consumeRecordsQueryKey",
    "/api/public/creditInfo",
    "userInfo",
    "lumora",
    "/api/withdrawal/getWithdrawalIndexPage",
  ]);
});
