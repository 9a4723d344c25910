/*
 * Feeds scroll events to the hook as a browser would and counts how often it asks for older
 * messages. The first pair imitates a short chat that settles by itself, the second a real scroll
 * up.
 */
import { renderHook } from "@testing-library/react-native";
import { Platform, type NativeScrollEvent } from "react-native";

import { useScrollToTop } from "./useScrollToTop";

test("only a scroll asks for older messages, not a short chat that settles at its top", () => {
  jest.replaceProperty(Platform, "OS", "web");
  const onTop = jest.fn();
  const { result } = renderHook(() => useScrollToTop(onTop));
  const at = (y: number, height: number) =>
    result.current({
      contentOffset: { y },
      contentSize: { height },
      layoutMeasurement: { height: 649 },
    } as NativeScrollEvent);

  // A new row is taken for higher than it is, then measured: everything fits again.
  at(59, 708);
  // The offset does fall from 59 to 0, but 649 is not above 649 + 1, so nothing can be scrolled
  // and the hook stays quiet.
  at(0, 649);
  expect(onTop).not.toHaveBeenCalled();

  // Sets the last offset to 300; a call needs it above 0 before the top is reached.
  at(300, 1200);
  at(0, 1200);
  expect(onTop).toHaveBeenCalledTimes(1);
});
