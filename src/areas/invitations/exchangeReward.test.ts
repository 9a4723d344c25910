import { defaultQueryClient } from "lib-native";

import { quickenTime } from "../../../test/quickTime";
import { logIn, order, sentRequests } from "../../../test/world";
import { cardExchange } from "../credit/cards/cardQueries";
import { exchangeLimitAction } from "./exchangeOffer";

const refreshed = () =>
  jest
    .mocked(defaultQueryClient.invalidateQueries)
    .mock.calls.map(([filters]) => filters?.queryKey?.[0]);

beforeEach(() => logIn("0822222222", "lumora2"));
afterEach(() => jest.restoreAllMocks());

test("a refused exchange refreshes what it might have changed before anybody hears of it", async () => {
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

test("an exchange that is never answered counts as lost after a minute", async () => {
  const request = "POST /api/card/exchange";
  await order({ request, delay: 3000 });
  jest.spyOn(defaultQueryClient, "invalidateQueries");
  quickenTime();
  const outcome = expect(cardExchange("MONTH")).rejects.toThrow();
  while ((await sentRequests(request)).length === 0);
  jest.advanceTimersByTime(59_000);
  expect(refreshed()).toEqual([]);
  jest.advanceTimersByTime(1000);
  await outcome;
  jest.useRealTimers();
  expect(refreshed()).toEqual(["/api/card/cardList", "/api/member/cashcollectionInfo"]);
});
