/*
 * Checks the rules of accounts, coupons and bills against a clock that the tests move on by days.
 * Each test builds its own clock and accounts, so none depends on another. Balances are worked out
 * anew from the moves at the clock's time, which is why letting days pass is enough to make coins
 * expire.
 */
import { Bills } from "./bills";
import { Clock } from "./clock";
import { Coupons } from "./coupons";
import { bookAll, CreditAccount, Ledger } from "./ledger";

const why = { kind: "TEST", reason: "ทดสอบ" };

test("a move is booked whole, or refused without a trace", () => {
  const coins = new Ledger(new Clock(), "whole");
  coins.book({ amount: 100, ...why });
  // With 100 coins, -101 is more than there is and -0.5 is part of a coin; the other two are no
  // finite amounts.
  for (const amount of [-101, -0.5, NaN, Infinity]) {
    expect(coins.book({ amount, ...why })).toBe(false);
  }
  expect(coins.book({ amount: -60, ...why, about: "A1" })).toBe(true);
  expect(coins.entries).toMatchObject([
    { amount: 100, balance: 100 },
    { amount: -60, balance: 40, about: "A1" },
  ]);
});

test("an exchange between accounts takes nothing when one of them refuses", () => {
  const clock = new Clock();
  const [reward, coins] = [new Ledger(clock), new Ledger(clock, "whole")];
  reward.book({ amount: 10.1, ...why });
  // In floating point 10.1 + 0.2 falls just short of 10.3; rounding to satang makes the balance
  // exact.
  reward.book({ amount: 0.2, ...why });
  // The first account has already given its 5 when the second refuses half a coin, so the 5 must
  // come back. In the next line it is the second account that lacks the money.
  expect(bookAll([reward, { amount: -5, ...why }], [coins, { amount: 0.5, ...why }])).toBe(false);
  expect(bookAll([coins, { amount: 2000, ...why }], [reward, { amount: -20, ...why }])).toBe(false);
  expect([reward.balance, coins.balance]).toEqual([10.3, 0]);
  expect(bookAll([reward, { amount: -5, ...why }], [coins, { amount: 500, ...why }])).toBe(true);
  expect([reward.balance, coins.balance]).toEqual([5.3, 500]);
});

test("coins that end first are spent first, and the rest of them goes in time", async () => {
  const clock = new Clock();
  const coins = new Ledger(clock, "whole");
  coins.book({ amount: 100, ...why });
  coins.book({ amount: 50, ...why, expires: clock.daysAhead(5) });
  coins.book({ amount: -20, ...why });
  // The 20 were taken from the 50 that end on day 5, though the 100 came first. That leaves 30 to
  // expire, and 130 - 30 = 100.
  expect(coins.expiringUntil(clock.daysAhead(30))).toBe(30);
  await clock.letDaysPass(6);
  expect(coins.balance).toBe(100);
  expect(coins.entries.at(-1)).toMatchObject({ amount: -30, kind: "EXPIRED", balance: 100 });
  expect(coins.book({ amount: -101, ...why })).toBe(false);
});

test("a past told in any order has to add up", () => {
  const clock = new Clock();
  const tell = (limit: number) => {
    const credit = new CreditAccount(clock);
    credit.furnish();
    // Told before the limit that covers it, which only works between `furnish` and `open`. With a
    // limit of 300 the balance would be -100, so `open` throws.
    credit.book({ amount: -400, ...why, at: clock.daysAgo(3) });
    credit.book({ amount: limit, kind: "LIMIT_AUTH", reason: "", at: clock.daysAgo(9) });
    credit.open();
    return credit;
  };
  expect(() => tell(300)).toThrow("Overdrawn");
  const credit = tell(1000);
  expect([credit.limit, credit.balance]).toEqual([1000, 600]);
  // Money back for the same order, twice.
  expect(credit.book({ amount: 400, ...why })).toBe(true);
  // 1000 + 400 would exceed the limit of 1000.
  expect(credit.book({ amount: 400, ...why })).toBe(false);
  expect([credit.limit, credit.balance]).toEqual([1000, 1000]);
});

test("coupons and bills tell their state", async () => {
  const clock = new Clock();
  let id = 0;
  const coupons = new Coupons(clock, () => ++id);
  const gift = { kind: "BILL", name: "", value: 50, channel: "GIFT" } as const;
  const now = coupons.add({ ...gift, begins: clock.now(), ends: clock.daysAhead(9) });
  const soon = coupons.add({ ...gift, begins: clock.daysAhead(3), ends: clock.daysAhead(9) });
  expect([coupons.use(now, "B1"), coupons.use(now, "B2"), coupons.use(soon, "B2")]).toEqual([
    true,
    false,
    false,
  ]);
  await clock.letDaysPass(4);
  expect(coupons.of("BILL", "UNUSED")).toEqual([soon]);
  // Ten days have passed by now and both coupons ended on day 9, but a used one stays used.
  await clock.letDaysPass(6);
  expect(coupons.of("BILL").map((each) => coupons.stateOf(each))).toEqual(["USED", "EXPIRED"]);

  const bills = new Bills(clock, () => ++id);
  const january = { kind: "MONTH", about: "202701", due: clock.daysAhead(9) } as const;
  const bill = bills.open(january);
  bill.debt.book({ amount: 900, kind: "SHOP", reason: "" });
  // The same month has to lead to the same bill: 900 and 100 make the 1000 repaid below.
  bills.open(january).debt.book({ amount: 100, kind: "PENALTY", reason: "" });
  bill.underReview = true;
  expect(bills.of("MONTH", "UNDER_REVIEW")).toEqual([bill]);
  bill.debt.book({ amount: -1000, kind: "REPAYMENT", reason: "" });
  expect(bill.state).toBe("PAID");
});
