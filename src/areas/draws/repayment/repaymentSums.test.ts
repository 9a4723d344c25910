/*
 * Checks the sums behind the page of draw bills with two bills whose figures differ in each
 * respect that matters. The state is handed from one function to the next, as the page does it, so
 * that also the order of ticks, coins and coupons is tested.
 */
import type { RepaymentConfirmInfo } from "./repaymentRecords";
import {
  beginRepayment,
  couponTarget,
  takeCoupon,
  toggleBill,
  toggleCoins,
  totalsOf,
  toTransfer,
} from "./repaymentSums";

/**
 * Bill a counts 1000 less 200 paid, so 800. Bill b counts its discountAmount of 450, from which
 * the 100 paid is not taken again.
 */
const info: RepaymentConfirmInfo = {
  withdrawalBillJsonVoList: [
    {
      id: "a",
      repayment: 1000,
      totalRepaymentAmount: 200,
      pointsAmount: 30,
      shareBillMomentDeductAmount: 10,
      canUseCoupon: "true",
    },
    {
      id: "b",
      repayment: 500,
      totalRepaymentAmount: 100,
      birthday: 2,
      discountAmount: 450,
      pointsAmount: 99,
      shareBillMomentDeductAmount: 5,
    },
  ],
};

test("what is left to pay follows coins and ticks, down to nothing and up again", () => {
  let now = beginRepayment(info);
  // These totals use the plain repayment, so b adds 500 here and not 450.
  expect(totalsOf(now.list)).toEqual({
    repaymentAmountTotal: 1500,
    hadRepaymentAmountTotal: 300,
    pointDeductionTotal: 0,
    shareBillMomentDeductAmountTotal: 15,
  });
  const amounts = [now.amount];
  const then = (next: typeof now) => amounts.push((now = next).amount);
  then(toggleCoins(now));
  expect(toTransfer(now.amount, 200)).toBe(1005);
  then(toggleBill(now, "a"));
  then(toggleBill(now, "b"));
  expect(now.integralDeduction).toBe(false);
  then(toggleBill(now, "b"));
  // 800 and 450 less the shares of 15 give 1235. Coins take off the first bill's 30 alone, and
  // without a 405 is left. Without b the sum would be negative, so it stops at 0 and the coins are
  // unticked; ticking b again adds 450.
  expect(amounts).toEqual([1235, 1205, 405, 0, 450]);
});

test("the ticked bill furthest down decides about a coupon", () => {
  const opened = beginRepayment(info);
  // Bill a could take a coupon, but b stands further down, is ticked and cannot.
  expect(couponTarget(opened.list)).toBe("none left");
  const onlyFirst = toggleBill(opened, "b");
  expect(couponTarget(onlyFirst.list)).toEqual({ id: "a" });
  expect(couponTarget(toggleBill(onlyFirst, "a").list)).toBe("none ticked");
  const used = takeCoupon(onlyFirst, "a", "50.15", "BuyCoupon");
  // With a alone 785 is due, and the coupon, given as text, leaves 734.85.
  expect([used.amount, used.couponDiscount, used.couponsShow]).toEqual([734.85, 50.15, false]);
});

test("a coupon lowers its own bill alone, also when the answer finds that one no longer ticked", () => {
  const opened = beginRepayment(info);
  const withoutFirst = toggleBill(opened, "a");
  const late = takeCoupon(withoutFirst, "a", 50);
  expect(late.amount).toBe(withoutFirst.amount);
  // Ticking a again adds 750 instead of 800, so 435 becomes 1185.
  expect(toggleBill(late, "a").amount).toBe(opened.amount - 50);
  const failAfter = takeCoupon(opened, "a", 50);
  // The other way round, unticking takes away 750 as well and ends at the same 435.
  expect(toggleBill(failAfter, "a").amount).toBe(withoutFirst.amount);
});

test.each([
  [1205, 0, 1205],
  [1205, undefined, 1205],
  [100, 200, 0],
  [-30, 0, 0],
])("of %p less a reduction of %p, %p is to be transferred", (amount, derate, result) => {
  expect(toTransfer(amount, derate)).toBe(result);
});
