/*
 * Runs `useThisVisit` and `useBackOrNewDay` inside real providers and checks when they ask, and
 * what the page shows afterwards. The first two tests fill the app's own query cache with a former
 * reply before the hook mounts, then steer it by what `queryFn` answers. The last one moves a fake
 * clock and the app state around a page in a real navigator. Cache and toasts are shared by the
 * tests, so each query has a key of its own.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { QueryClientProvider, useQuery } from "@tanstack/react-query";
import { act, renderAsync, renderHookAsync, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";

import { watchAppState } from "../../../test/frontAndBack";
import { cells } from "../cells/cells";
import { navigationRef } from "../navigation/navigationRef";
import { defaultQueryClient, shortCachedConfig } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";
import { addToast, toastAtom } from "../toast/toast";
import { useBackOrNewDay } from "./useBackOrNewDay";
import { useThisVisit } from "./useThisVisit";

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={defaultQueryClient}>{children}</QueryClientProvider>
);

test("a press goes by what is due now, never by what a former visit has left", async () => {
  type Fee = ApiEnvelope<{ fee: number }>;
  const queryKey = ["fee"];
  // Each request takes one reply from the front, so a reply must be pushed before the press that
  // is to read it.
  const replies: Fee[] = [];
  const queryFn = jest.fn(async () => replies.shift()!);
  const fee = (amount: number): Fee => ({ code: 0, payload: { fee: amount } });
  defaultQueryClient.setQueryData(queryKey, fee(5));
  replies.push(fee(10));

  const page = await renderHookAsync(
    () => useThisVisit(useQuery<Fee>({ queryKey, queryFn, ...shortCachedConfig })),
    { wrapper },
  );
  // Read anew for each step: `isSameNow` and `askNow` compare with the terms of the render they
  // come from.
  const now = () => page.result.current;
  // The first call sets `running` before it awaits anything, so the second finds it set and
  // returns nothing without a request. One press therefore uses up one reply.
  const press = <Answer,>(ask: () => Promise<Answer>) =>
    act(async () => {
      // A second quick tap asks nothing.
      const [first] = await Promise.all([ask(), now().askNow()]);
      return first;
    });
  await waitFor(() => expect(now().terms).toEqual({ fee: 10 }));

  addToast("");
  replies.push(fee(10));
  expect(await press(now().isSameNow)).toBe(true);
  // The page shows 10 and the reply says 20: the sums differ, so the press is held back, while the
  // refetch has already put 20 on the page.
  replies.push(fee(20));
  expect(await press(now().isSameNow)).toBe(false);
  expect(now().terms).toEqual({ fee: 20 });
  expect(cells.get(toastAtom)).toEqual([expect.stringContaining("ยอดเงินเปลี่ยนไป")]);

  // The second half of a double tap must not agree to it.
  expect(await now().isSameNow()).toBe(false);
  // One request on opening and one for each of the two presses; the press right after the change
  // was turned away before it could ask.
  expect(queryFn).toHaveBeenCalledTimes(3);

  replies.push(fee(30));
  // A second later the change counts as seen. `askNow` compares receivers only, so it hands out
  // the new 30 instead of holding back.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 1000);
  expect(await press(now().askNow)).toEqual({ fee: 30 });
  clock.mockRestore();
  // Any code but 0 is a refusal, whatever its payload: the last accepted reply stays, and the fee
  // of 0 never reaches the page.
  replies.push({ code: 1, payload: { fee: 0 } });
  expect(await press(now().askNow)).toBeUndefined();
  expect(now().terms).toEqual({ fee: 30 });
});

test("neither a lost answer nor a refused one changes the terms, and a query can begin anew", async () => {
  const queryKey = ["rate"];
  const queryFn = jest.fn<Promise<ApiEnvelope<string>>, []>().mockRejectedValue(new Error("lost"));
  defaultQueryClient.setQueryData(queryKey, { code: 0, payload: "former" });
  const { result } = await renderHookAsync(
    () => useThisVisit(useQuery({ queryKey, queryFn, retry: false })),
    { wrapper },
  );
  await waitFor(() => expect(result.current.onRetry).toBeDefined());
  // The failed fetch leaves "former" in the cache with its old `dataUpdatedAt`, by which the hook
  // knows that it is not of this visit.
  expect(result.current.terms).toBeUndefined();

  queryFn.mockResolvedValue({ code: 0, payload: "now" });
  await act(async () => result.current.onRetry?.());
  await waitFor(() => expect(result.current.terms).toBe("now"));
  queryFn.mockResolvedValueOnce({ code: 1, payload: "" });
  await act(() => defaultQueryClient.refetchQueries({ queryKey }));
  expect(result.current.terms).toBe("now");
  // A reset empties the query and fetches again, so the terms go and come back with the default
  // answer of `queryFn`.
  await act(() => defaultQueryClient.resetQueries({ queryKey }));
  await waitFor(() => expect(result.current.terms).toBe("now"));
});

test("a page reads anew once when the app comes back and once a day, in front only", async () => {
  // An hour before midnight in Bangkok: the hook's timer is set for 3,600,001 ms, which the 61
  // minutes below pass.
  jest.useFakeTimers({ now: new Date("2026-12-31T23:00:00+07:00") });
  const comeBack = watchAppState();
  const [readAnew, onNewDay] = [jest.fn(), jest.fn()];
  const Page = () => {
    useBackOrNewDay(readAnew, false, onNewDay);
    return null;
  };
  const Stack = createNativeStackNavigator();
  await renderAsync(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page} />
        <Stack.Screen name="Cover">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await comeBack();
  expect(readAnew).toHaveBeenCalledTimes(1);
  expect(onNewDay).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(61 * 60_000));
  expect(readAnew).toHaveBeenCalledTimes(2);
  expect(onNewDay).toHaveBeenCalledTimes(1);

  // The phone slept through the next midnight.
  jest.setSystemTime(new Date("2027-01-02T08:00:00+07:00"));
  // Setting the clock fires no timer, so the return itself finds the new day. It must tell the
  // listener once, not once for the day and once more for the return.
  await comeBack();
  expect(readAnew).toHaveBeenCalledTimes(3);

  await act(async () => navigationRef.navigate("Cover" as never));
  await comeBack();
  // The covered page is still mounted and hears the return, but only notes that a reading is due;
  // going back makes up for it once.
  expect(readAnew).toHaveBeenCalledTimes(3);
  await act(async () => navigationRef.goBack());
  expect(readAnew).toHaveBeenCalledTimes(4);
  jest.useRealTimers();
});
