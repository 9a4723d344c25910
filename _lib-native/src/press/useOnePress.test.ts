/*
 * Presses twice against a request that never settles, lets a minute pass on fake timers, then
 * presses again.
 */
import { act, renderHookAsync } from "@testing-library/react-native";

import { cells } from "../cells/cells";
import { toastAtom } from "../toast/toast";
import { useOnePress } from "./useOnePress";

// Without takesTime the 60 s limit ends the first press, so the third one sends again; with it the
// hook stays busy and the count remains 1.
test.each([
  { takesTime: false, presses: 2, told: ["คำร้องผิดปกติ"] },
  { takesTime: true, presses: 1, told: [] },
])("a press without an answer (%p) ends after a minute", async ({ takesTime, presses, told }) => {
  jest.useFakeTimers();
  cells.set(toastAtom, []);
  const send = jest.fn(() => new Promise(() => undefined));
  const { result } = await renderHookAsync(() => useOnePress(send, { takesTime }));
  const press = () => act(async () => void result.current[0]());
  await press();
  await press();
  expect(send).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(cells.get(toastAtom)).toEqual(told);
  await press();
  expect(send).toHaveBeenCalledTimes(presses);
  jest.useRealTimers();
});
