/*
 * Checks how amounts are grouped, rounded and calculated, with cases where binary floating point
 * would give another result, such as 0.1 + 0.2.
 */
import { accAdd, getPositiveValue, Multiply, Separateamount, Separateamounts } from "./amounts";
import { addAmounts, compareAmounts, multiplyAmounts, subtractAmounts } from "./decimal";

test.each([
  [0, 0],
  ["", ""],
  [undefined, ""],
  [999, "999"],
  [1234567, "1,234,567"],
  ["1234.5", "1,234.5"],
  [-1234.5, "-1,234.5"],
  ["1500฿×12", "1500฿×12"],
  ["1234.5฿×12", "1,234.5฿×12"],
])("%p is shown as %p, no digit changed", (amount, shown) => {
  expect(Separateamount(amount)).toBe(shown);
});

test("two decimals are rounded as on a bill", () => {
  expect(Separateamounts("1,234.5")).toBe("1,234.50");
  expect(Separateamounts(12)).toBe("12.00");
  // The digits are read as 1005 thousandths, and the half rounds up to 101 hundredths.
  // `toFixed(2)` would give 1.00.
  expect(Separateamounts(1.005)).toBe("1.01");
  expect(Separateamounts(0)).toBe(0);
  // 3.00 times 1000.50 is 3001.5, which rounds to 3002.
  expect(Multiply(3, "1000.5")).toBe("3,002");
  expect(Multiply("", 5)).toBe(0);
});

test("sums and products are exact", () => {
  expect(accAdd(0.1, 0.2)).toBe(0.3);
  expect(multiplyAmounts(899.7, 3)).toBe(2699.1);
  expect(compareAmounts(2699.1, multiplyAmounts(899.7, 3))).toBe(0);
  expect(subtractAmounts(459.4, 229.7)).toBe(229.7);
  expect(addAmounts("1,000.10", null, 0.2)).toBe(1000.3);
  // The exact sum has more digits than a number holds, so it becomes 1e21 again.
  expect(addAmounts(1e-7, 1e21)).toBe(1e21);
  expect([getPositiveValue(-1), getPositiveValue(undefined), getPositiveValue("2.5")]).toEqual([
    0, 0, 2.5,
  ]);
});
