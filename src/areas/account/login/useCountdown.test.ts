/*
 * Checks the countdown by a fake clock, in both ways of ending and after a pause of the timers.
 */
import { act, renderHook } from "@testing-library/react-native";

import { useCountdown } from "./useCountdown";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

test.each([
  { last: 1, freeAfter: 60 },
  { last: 0, freeAfter: 61 },
] as const)("a wait that shows $last last ends after $freeAfter s", async ({ last, freeAfter }) => {
  const { result, unmount } = renderHook(() => useCountdown(last));
  const left = () => result.current[0];
  expect(left()).toBeUndefined();

  act(() => result.current[1]());
  expect(left()).toBe(60);
  await pass(1);
  expect(left()).toBe(59);
  // One second has passed: with `last` 1, 58 more make 59 and leave 1; with 0, 59 more make 60 and
  // leave 0.
  await pass(freeAfter - 2);
  expect(left()).toBe(last);
  await pass(1);
  expect(left()).toBeUndefined();

  // A phone lets the timers of a covered app rest.
  act(() => result.current[1]());
  // Moves the clock without firing the timer. The next tick finds 39 + 1 = 40 seconds gone and
  // shows 20.
  jest.setSystemTime(Date.now() + 39_000);
  await pass(1);
  expect(left()).toBe(20);
  const stop = jest.spyOn(globalThis, "clearInterval");
  unmount();
  expect(stop).toHaveBeenCalled();
});
