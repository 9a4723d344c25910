/*
 * Checks whether the chat list jumps to its end when ten messages become twenty at once. Each case
 * first lets the list follow once, then puts the reader at the end or at the top, and counts the
 * jumps that the new messages cause.
 */
import { act, renderHook } from "@testing-library/react-native";

import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useChatAutoScroll, type MessageListRef } from "./useChatAutoScroll";

const chat = (length: number) =>
  Array.from({ length }, (_, place) => ({ id: String(100 + place) }) as MessageWithBody);

test.each([
  ["stays at the newest message when many come at once", 600, true],
  ["leaves a reader at older messages alone", 0, false],
])("a chat %s", async (_, top, follows) => {
  // The jump waits on a timer, which `settle` moves past its 50 ms by hand.
  jest.useFakeTimers();
  const scrollToEnd = jest.fn();
  const list = { current: { scrollToEnd } } as unknown as MessageListRef;
  const { result, rerender } = renderHook(
    (length: number) => useChatAutoScroll(chat(length), list, false),
    { initialProps: 10 },
  );
  const scroll = (y: number, height: number) =>
    result.current.watchScroll({
      contentOffset: { x: 0, y },
      contentSize: { width: 300, height },
      layoutMeasurement: { width: 300, height: 400 },
    } as Parameters<typeof result.current.watchScroll>[0]);
  const settle = () => {
    result.current.onContentSizeChange();
    act(() => jest.advanceTimersByTime(100));
  };
  // This first jump happens wherever the list stands, and it records the newest message as
  // followed.
  settle();
  scroll(600, 1000);
  // With `top` 600 the end is 1000 - 600 - 400 = 0 below the screen; with 0 it is 600 below, more
  // than the screen's 400.
  scroll(top, 1000);
  scrollToEnd.mockClear();

  rerender(20);
  // Same offset, greater height: the hook must ignore it. Otherwise the reader at 600 would count
  // as 2000 - 600 - 400 = 1000 away and would not be followed.
  scroll(top, 2000);
  settle();
  expect(scrollToEnd).toHaveBeenCalledTimes(follows ? 1 : 0);
});
