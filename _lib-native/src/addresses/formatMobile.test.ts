/*
 * Checks that `formatMobile` brings different spellings to one number, leaves alone what does not
 * fit, and cuts overlong input to fifty characters.
 */
import { formatMobile } from "./formatMobile";

test.each([
  ["081-234 5678", "0812345678"],
  ["(081)\u00a02345678", "0812345678"],
  ["+66 81 234 5678", "0812345678"],
  ["0066812345678", "0812345678"],
  ["812345678", "0812345678"],
  ["012345678", "012345678"],
  ["8a2345678", "8a2345678"],
  ["66812345678", "66812345678"],
  ["1".repeat(60), "1".repeat(50)],
  ["", undefined],
  [undefined, undefined],
])("%p is the number %p", (text, mobile) => {
  expect(formatMobile(text)).toBe(mobile);
});
