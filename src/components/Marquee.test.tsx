/*
 * Tells from the number of pending fake timers whether the notice is moving. A hand-made
 * navigation object plays the page's focus, and the test sends the layout events itself, because
 * `Marquee` stays still until it knows both of its widths. The page is then covered and brought
 * back.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";

import { Marquee } from "./Marquee";

test("a notice runs again and again, but not while its page is covered", async () => {
  jest.useFakeTimers();
  let inFront = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => inFront,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const bring = (isInFront: boolean) =>
    act(async () => {
      // The flag changes before the listeners are told, so one that asks `isFocused` gets the new
      // answer.
      inFront = isInFront;
      listeners.forEach((tell) => tell());
    });
  const timersLater = async () => {
    // Two seconds outlast the first rest of 1000 ms, so the count is taken in the running phase.
    await act(async () => void jest.advanceTimersByTime(2_000));
    return jest.getTimerCount();
  };

  render(
    <NavigationContext.Provider value={navigation as never}>
      <Marquee text="ประกาศ" />
    </NavigationContext.Provider>,
  );
  // Both widths are still 0 here, so this is the count without an animation, which the later
  // counts are held against.
  const still = await timersLater();
  const layout = { nativeEvent: { layout: { width: 200 } } };
  // Climbs from the text to the root, so that the moving part and the strip around it both get a
  // width.
  for (let at = screen.getByText("ประกาศ"); at.parent; at = at.parent) {
    if (at.props.onLayout) fireEvent(at, "layout", layout);
  }
  expect(await timersLater()).toBeGreaterThan(still);
  await bring(false);
  expect(await timersLater()).toBe(still);
  await bring(true);
  expect(await timersLater()).toBeGreaterThan(still);
  jest.useRealTimers();
});
