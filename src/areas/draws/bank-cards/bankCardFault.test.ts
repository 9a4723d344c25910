/*
 * Runs each form through `sentFields` and `numberRule`, as the page for changing a card does, and
 * compares the first fault for a new and for a changed card. A second test takes a card with an
 * unlisted bank into the form and back.
 */
import { changedCardFault, newCardFault } from "./bankCardFault";
import { emptyForm, formOf, isUnchanged, numberRule, sentFields } from "./bankForm";

/**
 * A faultless card: ten digits for a bank that wants ten, and a code of four digits. Rows spread
 * it and spoil what they test.
 */
const scb = { ...emptyForm, bankName: "Siam Commercial Bank", bankNo: "0123456789", code: "0012" };

// The fourth column defaults to the third. Only the empty form needs it: a new card stops at the
// missing number, while a changed one finds 0 digits instead of 10.
test.each([
  ["nothing at all", emptyForm, "withdraw_addbank_bankNo", "length"],
  ["a letter in the number", { ...scb, bankNo: "012345678O" }, "withdraw_bankNoAllNumberMessage"],
  ["a digit too few", { ...scb, bankNo: "012345678" }, "length"],
  ["ten digits before a bank is chosen", { ...scb, bankName: "" }, "withdraw_addbank_bankName"],
  [
    "twelve digits before a bank is chosen",
    { ...scb, bankName: "", bankNo: "012345678901" },
    "length",
  ],
  ["ten digits for a bank with twelve", { ...scb, bankName: "Government Savings Bank" }, "length"],
  ["a short branch code", { ...scb, code: "012" }, "withdraw_bank_BranchNumberNullmessage"],
  ["a letter in the branch code", { ...scb, code: "O012" }, "withdraw_bank_fourMemberMessage"],
  ["a bank of another name, without it", { ...scb, other: true }, "withdraw_addbank_bankName"],
  [
    "a bank with numbers of any length",
    { ...scb, bankName: "Islamic Bank of Thailand", bankNo: "1" },
    undefined,
  ],
  ["all that is needed", scb, undefined],
] as const)("%s", (_, form, whenNew, whenChanged = whenNew as string | undefined) => {
  const fields = sentFields(form);
  const { bankNoSize } = numberRule(form);
  expect(newCardFault(fields, bankNoSize)).toBe(whenNew);
  expect(changedCardFault(fields, bankNoSize)).toBe(whenChanged);
});

test("a card of a bank that is not in the table keeps its name", () => {
  const card = { id: 1, bankName: "สหกรณ์ออมทรัพย์ครู", bankNo: "100200300", code: null };
  const form = formOf(card);
  expect(form).toMatchObject({ bankName: "Other Banks", other: true });
  expect(sentFields(form).bankName).toBe(card.bankName);
  expect(isUnchanged(form, card)).toBe(true);
  expect(isUnchanged({ ...form, code: "0001" }, card)).toBe(false);
});
