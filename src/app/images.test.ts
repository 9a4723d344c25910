/*
 * Looks up 21 bank codes in keyedImages and compares the pictures found.
 */
import { keyedImages } from "./images";

test("each bank code of the server has a mark of its own", () => {
  const codes =
    "baac bangkokbank cimb citigroup ghbank gsb ibank_bank icbc kasikornbank kkpfg krungsri " +
    "krungthai lhbank mizuhogroup sc scb smbc thaicreditbank tisco ttbbank uobgroup";
  const marks = codes
    .split(" ")
    .map((code) => JSON.stringify(keyedImages.find(({ key }) => key === code)?.source));
  // A code without an entry stays undefined, even through JSON.stringify.
  expect(marks).not.toContain(undefined);
  // Two codes with the same picture would leave 20.
  expect(new Set(marks).size).toBe(21);
});
