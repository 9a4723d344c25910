/*
 * Checks the withdrawal form by typing texts into it one after another and reading what it then
 * shows. Each text passes through typeAmount, which carries the form on, and sumsOf judges the
 * final form against a balance.
 */
import { sumsOf, typeAmount } from "./withdrawalSums";

const info = {
  spreadShareInfo: { balanceAmount: 800.5 },
  shareWithdrawFeeAmount: 10.2,
  shareWithdrawNoFeeAmount: 500,
};
/** The form after all these texts have stood in its field. */
const typed = (...texts: string[]) =>
  texts.reduce((form, text) => typeAmount(form, text, info), { amount: "" });

// After "50" and then "900", the line judges 900 against 800.5, while the fee stays that of 50:
// 10.2 rounded up to 11, leaving 39.
test.each([
  // texts, line, fee, received, payable
  [["11"], "sums", 11, 0, false],
  [["12"], "sums", 11, 1, true],
  [["20.5"], "sums", 11, 9.5, true],
  [["499.99"], "sums", 11, 488.99, true],
  [["500"], "sums", 0, "500", true],
  [["800.5"], "sums", 0, "800.5", true],
  [["0.9"], "minimum", undefined, undefined, false],
  [["50", "900"], "maximum", 11, 39, false],
  [["50", ""], "minimum", 11, 39, false],
  [["50", "1,000"], "sums", 11, 39, false],
  [["50", "."], "sums", 11, 39, false],
  [["1e2"], undefined, undefined, undefined, false],
])("after %j: %s, fee %s, received %s, can be withdrawn: %s", (texts, ...expected) => {
  const { line, fee, received, payable } = sumsOf(typed(...texts), info);
  expect([line, fee, received, payable]).toEqual(expected);
});

test("a balance that has changed is what counts", () => {
  const less = { ...info, spreadShareInfo: { balanceAmount: 40 } };
  expect(sumsOf(typed("50"), less)).toMatchObject({ line: "maximum", payable: false });
  // 1500 was over 800.5 when typed, so it was never counted; with 2000 it is in range, and free of
  // charge from 500 up.
  const more = { ...info, spreadShareInfo: { balanceAmount: 2000 } };
  expect(sumsOf(typed("50", "1500"), more)).toMatchObject({ fee: 0, received: "1500" });
});
