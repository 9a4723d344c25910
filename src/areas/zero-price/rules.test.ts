/*
 * Pins the campaign's small rules at their edges: the bar's fill, the number of beaten users,
 * e-mail addresses, and when a success is congratulated on.
 */
import { keyValueStore } from "lib-native";

import { beyondTheNumber } from "./free-card/beyondTheNumber";
import { isEmail } from "../account/isEmail";
import { isNewSuccess, takeCongratulation } from "./order-card/congratulation";
import { progressMarks } from "./OrderProgress";

// The edge lies at 100, which still counts as near; 100.01 does not. Amounts may be text, and zero
// or none at all gets the lower fill.
test.each([
  [100, 0.9],
  ["0.5", 0.9],
  [100.01, 0.8],
  ["0.00", 0.8],
  [undefined, 0.8],
])("with %s baht to go the bar is filled to %s", (rest, fill) => {
  expect(progressMarks(rest).fill).toBe(fill);
});

// "24070001" gives its first four characters with a 1 in front, so "12407". Four characters are
// too few, and a number is not cut at all; both give 10000.
test.each([
  ["24070001", "12407"],
  ["2407", 10000],
  [24070001, 10000],
  [undefined, 10000],
])("the order %j has beaten %s users", (id, users) => {
  expect(beyondTheNumber(id)).toBe(users);
});

// A part between dots may have 63 characters but not 64.
test.each([
  ["ann@shop", true],
  [`ann+1@${"a".repeat(63)}.co.th`, true],
  [`ann@${"a".repeat(64)}.th`, false],
  ["ann@-shop.th", false],
  ["ann@shop-.th", false],
  ["ann@shop.th ", false],
  ["ann@shop..th", false],
  ["@shop.th", false],
])("%j as an e-mail address: %s", (text, valid) => {
  expect(isEmail(text)).toBe(valid);
});

// At 08:00, 09:00 of the day before is 23 hours ago and new; 07:00 is 25 hours ago and not. These
// texts carry no offset and are read in local time, so the test needs a +07:00 zone. An unreadable
// date is not new, a missing one counts as now.
test("a success is new for 24 hours, whatever the calendar says", () => {
  jest.useFakeTimers({ now: new Date("2026-03-02T08:00:00+07:00") });
  expect(
    ["2026-03-01T09:00:00", "2026-03-01T07:00:00", "soon", "", undefined, null].map(isNewSuccess),
  ).toEqual([true, false, false, false, true, true]);
  jest.useRealTimers();
});

test("each order is congratulated on once; a mark that cannot be read counts", async () => {
  expect(await takeCongratulation("7")).toBe(true);
  expect(await keyValueStore.getItem("ZeroYuanPurchase7")).toBe("7");
  // The number 7 and the text "7" make the same key.
  expect(await takeCongratulation(7)).toBe(false);
  jest.spyOn(keyValueStore, "getItem").mockRejectedValueOnce(new Error("locked"));
  expect(await takeCongratulation("8")).toBe(false);
});
