/*
 * Checks the rules of the red packet form without drawing it: what typing into a field makes of
 * the amounts, what a change of kind keeps, and what stops a packet from being sent. Each case
 * begins with an otherwise empty form, so only the fields it names matter. The notices are
 * compared as the Thai text the member reads, the faults as text keys.
 */
import {
  chooseType,
  emptyForm,
  faultOf,
  typeAmount,
  type AmountField,
  type GrantForm,
} from "./grantForm";

/**
 * Only the id is filled in, and the cast hides that the rest of the roster row is absent.
 */
const receiver = { rosterId: "7" } as GrantForm["receiver"];
/**
 * The kind is RANDOM unless the case names another, because the given fields are spread last.
 */
const formOf = (filled: Partial<GrantForm>): GrantForm => ({
  ...emptyForm,
  walletType: "RANDOM",
  ...filled,
});

/**
 * The result names only the fields that matter to the case. A notice of undefined demands that
 * none is given.
 */
type Case = [
  what: string,
  filled: Partial<GrantForm>,
  typed: [AmountField, string],
  balance: number,
  result: Partial<GrantForm>,
  notice: string | undefined,
];

const tooFew = "Velko คงเหลือไม่เพียงพอ";
const NORMAL = { walletType: "NORMAL" } as const;
const EXCLUSIVE = { walletType: "EXCLUSIVE" } as const;
/**
 * A packet for a friend is a single one, so its count is already 1 and the amount typed is the
 * total.
 */
const PERSONAL = { walletType: "PERSONAL", walletCount: 1 } as const;

// All cases have 5 members and at most 10000 coins in a packet, so a total ends at 50000. Where
// the balance is too small for equal packets, the amount is rounded down: 1003 coins in 4 packets
// give 250 each and 1000 in all, and 1100 in 3 give 366 each and 1098 in all. Some entries are
// refused and leave the old value, others are cut to what is possible.
test.each<Case>([
  [
    "more packets than members",
    {},
    ["walletCount", "6"],
    9,
    { walletCount: 0 },
    "จำนวนซองอั่งเปาต้องไม่เกินจำนวนสมาชิกกลุ่ม",
  ],
  [
    "no packets",
    { walletCount: 3 },
    ["walletCount", "0"],
    9,
    { walletCount: 3 },
    "กรุณากรอกจำนวนซองอั่งเปา",
  ],
  [
    "a total that the packets cannot hold",
    { randomTotal: 30_000 },
    ["walletCount", "2"],
    50_000,
    { walletCount: 2, walletTotal: 20_000 },
    "จำนวน Velko รวมต้องไม่เกิน 20000",
  ],
  [
    "equal packets beyond the balance",
    { ...NORMAL, singleAmount: 300 },
    ["walletCount", "4"],
    1003,
    { singleAmount: 250, walletTotal: 1000 },
    tooFew,
  ],
  [
    "a total beyond what all members could get",
    {},
    ["randomTotal", "50001"],
    90_000,
    { walletTotal: 0 },
    "จำนวน Velko รวมต้องไม่เกิน 50000",
  ],
  [
    "a total beyond the balance",
    { walletCount: 2 },
    ["randomTotal", "900"],
    500,
    { randomTotal: 500, walletTotal: 500 },
    tooFew,
  ],
  [
    "a packet that is too large",
    NORMAL,
    ["singleAmount", "10001"],
    90_000,
    { singleAmount: 0 },
    "ซองอั่งเปาแต่ละซองใส่ Velko ได้ไม่เกิน 10000",
  ],
  [
    "equal packets, amount last",
    { ...NORMAL, walletCount: 3 },
    ["singleAmount", "400"],
    1100,
    { singleAmount: 366, walletTotal: 1098 },
    tooFew,
  ],
  [
    "a friend's packet beyond the balance",
    PERSONAL,
    ["singleAmount", "80"],
    50,
    { walletTotal: 50 },
    tooFew,
  ],
  ["one member's packet", EXCLUSIVE, ["exclusiveAmount", "80"], 90, { walletTotal: 80 }, undefined],
  [
    "a part of a coin that is being typed",
    { ...PERSONAL, singleAmount: 12 },
    ["singleAmount", "12."],
    90,
    { singleAmount: 12, walletTotal: 12 },
    undefined,
  ],
  [
    "a text that is no number",
    { ...PERSONAL, singleAmount: 12 },
    ["singleAmount", "1,2"],
    90,
    { singleAmount: 12 },
    "กรอกไม่ถูกต้อง จำนวนต้องมากกว่า 0",
  ],
  [
    "an emptied field",
    { ...NORMAL, walletCount: 2, singleAmount: 5, walletTotal: 10 },
    ["singleAmount", ""],
    90,
    { singleAmount: 0, walletTotal: 0 },
    undefined,
  ],
])("typing: %s", (_, filled, [field, text], balance, result, notice) => {
  const typed = typeAmount(formOf(filled), field, text, { balance, memberCount: 5 });
  // Compares only the named fields, so a case says nothing about the others.
  expect(typed.form).toMatchObject(result);
  expect(typed.notice).toBe(notice);
});

test("each count cuts the total that was typed, not what the former one has left of it", () => {
  // With 20 members a count of 12 is allowed, and the balance is large enough not to cut anything
  // itself.
  const bounds = { balance: 50_000, memberCount: 20 };
  let form = typeAmount(formOf({}), "randomTotal", "30000", bounds).form;
  // One packet holds 10000, twelve could hold 120000 and so leave the typed 30000 whole, two hold
  // 20000, and an emptied count sets no limit.
  const totals = ["1", "12", "2", ""].map((count) => {
    // Each step goes on from the form of the one before; were the typed total overwritten by the
    // cut one, the second step would still give 10000.
    ({ form } = typeAmount(form, "walletCount", count, bounds));
    return form.walletTotal;
  });
  expect(totals).toEqual([10_000, 30_000, 20_000, 30_000]);
});

test("another kind of packet begins empty, the same one keeps what is typed", () => {
  const filled = formOf({ randomTotal: 50, message: "โชคดี", receiver });
  // The greeting and the receiver go as well, not just the amounts.
  expect(chooseType(filled, "NORMAL")).toEqual({ ...emptyForm, walletType: "NORMAL" });
  const exclusive = { ...filled, ...EXCLUSIVE };
  // The only difference is the count, which is set to 1 since this kind goes to one member.
  expect(chooseType(exclusive, "EXCLUSIVE")).toEqual({ ...exclusive, walletCount: 1 });
});

// Pairs a form with the key of the text that explains why it can't go, or with undefined if it
// can. The last two show that the limit is inclusive: a total of 101 exceeds the balance of 100,
// and 100 itself passes.
test.each<[Partial<GrantForm>, string | undefined]>([
  [{ ...EXCLUSIVE, exclusiveAmount: 5, walletTotal: 5 }, "GH+FpH"],
  [{ ...PERSONAL, receiver }, "wR8mGY"],
  [{ walletCount: 1, walletTotal: 5 }, "cOmlAY"],
  [{ walletCount: 6, walletTotal: 60 }, "8MvPT0"],
  [{ ...NORMAL, walletCount: 2 }, "wR8mGY"],
  [{ walletCount: 2, walletTotal: 101 }, "IUWmDy"],
  [{ walletCount: 2, walletTotal: 100 }, undefined],
])("what keeps %j from being sent", (filled, fault) => {
  expect(faultOf(formOf(filled), { balance: 100, memberCount: 5 })).toBe(fault);
});
