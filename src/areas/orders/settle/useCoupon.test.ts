/*
 * Runs a coupon check that gets no answer, on a fake clock, up to its time limit.
 */
import { act, renderHookAsync } from "@testing-library/react-native";
import { cells, ownText, toastAtom } from "lib-native";

import { useCoupon } from "./useCoupon";

test("a check without an answer holds nobody up for more than half a minute, and is told", async () => {
  jest.useFakeTimers();
  // Stays pending for good, so only the limit can end the check.
  const ask = jest.fn(() => new Promise<undefined>(() => undefined));
  const take = jest.fn();
  const { result } = await renderHookAsync(() => useCoupon(ask, take));
  // Not awaited: while the clock stands still, the check cannot settle.
  await act(async () => void result.current.check({ id: 1, code: "OFF" }, 1, 2));
  expect(result.current.checking).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current.checking).toBe(false);
  expect(cells.get(toastAtom)).toEqual([ownText("loadFailed")]);
  expect(take).not.toHaveBeenCalled();
  jest.useRealTimers();
});
