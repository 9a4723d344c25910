/*
 * Checks how class values become names, how names become styles, and how lengths are scaled. The
 * first two steps meet in the second test, where the output of getCls is fed to the look-up that
 * classStyles builds.
 */
import { renderHook } from "@testing-library/react-native";
import { Dimensions, StyleSheet } from "react-native";

import { _getClassName, classStyles, getCls } from "./classStyles";

test.each([
  ["a  b ", "a  b"],
  [[" a", null, true, 7, "", ["b", { c: 1 }]], "a b c"],
  [{ a: true, " b ": "yes", c: 0 }, "a b"],
  [undefined, ""],
  [7, ""],
])("%j names the classes %j", (value, names) => {
  expect(_getClassName(value)).toBe(names);
});

test("a later class wins, whatever the table's order; unknown names add nothing", () => {
  const useTable = classStyles(() => ({
    "box--on": { color: "gold", top: 1 },
    box: { color: "white", left: 1 },
    "box--off": { color: "grey" },
  }));
  const _getStyle = renderHook(useTable).result.current;
  const styleOf = (value: Parameters<typeof _getStyle>[0]) => StyleSheet.flatten(_getStyle(value));

  // The names come as box, on, off: grey from the last one wins, while top from "on" and left from
  // "box" remain.
  expect(styleOf(getCls("box", { on: true, off: true }))).toEqual({
    color: "grey",
    left: 1,
    top: 1,
  });
  expect(styleOf(getCls("box", { on: true, off: false }))).toMatchObject({ color: "gold" });
  expect(styleOf("constructor  none box")).toEqual({ color: "white", left: 1 });
});

test("lengths grow with the window that the app started in, fractions and all", () => {
  const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
  // Loaded only now, so that it starts with a width of 390; the change to 844 afterwards must not
  // count.
  const scaling = jest.requireActual<typeof import("./scaling")>("./scaling");
  Dimensions.set({ window: { ...size, width: 844 }, screen: size });

  // 390 / 375 = 1.04, and 40 * 1.04 = 41.6.
  expect(scaling.scalePx2dp(40)).toBeCloseTo(41.6);
  expect(scaling.scalePx2dp(0.5)).toBeCloseTo(0.52);
  expect(scaling.getHeightDp(470, 750)).toBeCloseTo(244.4);
});
