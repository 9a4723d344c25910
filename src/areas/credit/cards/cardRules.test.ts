/*
 * Checks the rules for cards without drawing a page: which step follows from a member's condition
 * and bonus, how much time is left, and which words describe a card. The functions take what they
 * need as arguments, the present moment included, so no server or clock is involved.
 */
import type { WithdrawalCard } from "../../../store/cardRecords";
import type { MemberCardInfo } from "./cardQueries";
import { buyStep, exchangeStep } from "./cardSteps";
import { cardSourceName, cardTypeName } from "./cardWords";
import { restTime } from "./restTime";

const may = { memberAuthInfo: true, memberAuthPass: true };
const month = { name: "MONTH", amount: 99 } as const;
/**
 * Balance and minimum are equal on purpose: exactly the minimum is enough.
 */
const enough = { balanceAmount: 100, exchangeBalanceMin: 100 };

// Most rows also set a later obstacle, which fixes the order of the checks: a barred member who
// never verified gets "verify". With canBuy true and enough bonus, nothing but the condition can
// stop a step.
test.each<[string, MemberCardInfo["condition"], string]>([
  ["nothing known", undefined, "verify"],
  ["never verified", { memberAuthPass: true, blackUser: true }, "verify"],
  ["not passed", { memberAuthInfo: true, blackUser: true }, "notPassed"],
  ["barred", { ...may, blackUser: true, information: true }, "barred"],
  ["papers wanted", { ...may, information: true }, "papers"],
])("no card in any way: %s", (_, condition, step) => {
  const info = { condition, canBuy: true };
  expect([buyStep(info), buyStep(info, "DISCOUNT"), exchangeStep(info, month, enough)]).toEqual([
    step,
    step,
    step,
  ]);
});

test("a card under review stops buying, but neither the special price nor an exchange", () => {
  const info = { condition: may, canBuy: false };
  expect([buyStep(info), buyStep(info, "DISCOUNT"), exchangeStep(info, month, enough)]).toEqual([
    "waiting",
    "buy",
    "exchange",
  ]);
  expect(buyStep({ condition: may, canBuy: true })).toBe("buy");
});

// For 0 against 0 the comparison alone would pass, but an empty balance buys nothing. Without a
// minimum even 500 is refused.
test.each([
  [{ balanceAmount: 100.5, exchangeBalanceMin: 100 }, "exchange"],
  [{ balanceAmount: 99.99, exchangeBalanceMin: 100 }, "rules"],
  [{ balanceAmount: 0, exchangeBalanceMin: 0 }, "rules"],
  [{ balanceAmount: 500 }, "rules"],
  [{}, "rules"],
])("a bonus of %j: %s", (bonus, step) => {
  expect(exchangeStep({ condition: may }, month, bonus)).toBe(step);
  expect(exchangeStep({ condition: may }, undefined, bonus)).toBe("nothingChosen");
});

const now = new Date("2027-01-01T10:00:00+07:00").getTime();

// Parts of a second are dropped: 10925.7 seconds give 03:02:05. Hours may run past two digits. The
// string without a zone must be read as UTC+7 for 30 seconds to be left.
test.each([
  [now + (3 * 3600 + 2 * 60 + 5.7) * 1000, "03:02:05"],
  [now + 360_000_500, "100:00:00"],
  ["2027-01-01 10:00:30", "00:00:30"],
  [now, ""],
  ["some day", ""],
  [null, ""],
])("what is left until %s: %s", (until, left) => {
  expect(restTime(until, now)).toBe(left);
});

// The half-year card has a source that the table of words knows, and still gets none.
test.each<[Partial<WithdrawalCard>, string, string]>([
  [{ cardType: "MONTH", source: "LUMORA_NOT_LOGOFF" }, "บัตรรายเดือน", "รับฟรี"],
  [{ cardType: "HAIFYEAR", source: "CASH_BUY" }, "บัตรรายครึ่งปี", ""],
  [{ cardType: "DISCOUNT" }, "บัตรสมาชิกราคาพิเศษ", "ซื้อในราคาพิเศษ"],
  [{}, "บัตรรายเดือน", ""],
])("a card %j is a %s, by %s", (card, type, source) => {
  expect(cardTypeName(card.cardType)).toBe(type);
  expect(cardSourceName({ id: 1, ...card })).toBe(source);
});
