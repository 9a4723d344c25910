/*
 * Checks the arithmetic of the checkout without drawing anything: sums, monthly text, credit, plan
 * lookup, line prices and offers. One plan and one coupon serve most cases, and variants are
 * spread from them, so changing a figure there shifts several expected results. The figures have
 * cents, so that rounding errors would show.
 */
import type { CheckoutPlan } from "../../../store/orderRecords";
import {
  creditSuffices,
  findPlan,
  lineAmountOf,
  offersFor,
  sumsOf,
  type AppliedCoupon,
} from "./checkoutSums";

/**
 * The payment now is 539.82 - 10.12 = 529.7, and three months of 899.7 make up the total of
 * 2,699.1.
 */
const plan: CheckoutPlan = {
  id: 12,
  totalAmount: 2699.1,
  downPaymentAmount: 539.82,
  productDiscountDownpaymentAmountTotal: 10.12,
  average: 899.7,
  periods: 3,
  instalmentDesc: "Mo",
};
/**
 * Its down payment already has the 300 taken off; less the offer's 10.12 that leaves 229.7. The
 * plan's id is text here and a number above, and they must still match.
 */
const coupon: AppliedCoupon = {
  code: "OFF",
  planId: "12",
  couponApplication: "DOWN_PAYMENT",
  downPaymentAmount: 239.82,
  couponAmount: 300,
};
/**
 * A coupon priced under another plan must not lower the payment. Its 300 stays in view while the
 * new check runs and falls to 0 afterwards.
 */
const otherPlans = { ...coupon, planId: 13 };

test.each([
  ["without a coupon", undefined, false, { actualPay: 529.7, couponAmount: 0 }],
  ["with one", coupon, false, { actualPay: 229.7, couponAmount: 300 }],
  ["while its worth is asked anew", otherPlans, true, { actualPay: 529.7, couponAmount: 300 }],
  ["when it turned out not to fit", otherPlans, false, { actualPay: 529.7, couponAmount: 0 }],
])("the sums are exact %s", (_, applied, checking, expected) => {
  expect(sumsOf(plan, applied, checking)).toMatchObject(expected);
});

test.each([
  [{ average: 1500, periods: 12, instalmentDesc: "Mo" }, "1500฿×12Mo"],
  [{ average: 1234.5, periods: 12, instalmentDesc: "Mo" }, "1,234.5฿×12Mo"],
  [{ average: 0, periods: 0, instalmentDesc: "F" }, ""],
])("a plan of %p shows %p a month", (given, shown) => {
  expect(sumsOf({ id: 1, ...given }, undefined, false).monthly).toBe(shown);
});

test.each([
  [2699.1, 0, true],
  [2699.09, 0, false],
  [2599.1, 100, true],
  [undefined, 0, false],
])("credit of %p and a coupon of %p bear three times 899.7: %p", (balance, amount, enough) => {
  // The coupon lowers what credit must cover: 2,699.1 - 100 = 2,599.1 is just enough, while one
  // satang short is not. An unknown balance never suffices.
  expect(creditSuffices(balance, plan, amount)).toBe(enough);
});

test("a plan is found by an id of either kind", () => {
  const plans = { 0: [{ instalmentJsonVo: { id: 7 } }], 100: [{ instalmentJsonVo: plan }] };
  expect(findPlan(plans, "12")?.rate).toBe("100");
  expect(findPlan(plans, 99)).toBeUndefined();
  expect(findPlan(null, 7)).toBeUndefined();
});

test("a line costs what the plan says, in the member's terms", () => {
  const line = { sn: "a", price: 999.9, downPayment: 199.98 };
  const under = (productDiscountDownpaymentAmount: number) => ({
    orderJsonVos: [{ orderItemsVo: [{ ...line, productDiscountDownpaymentAmount }] }],
  });
  expect(lineAmountOf(under(0), "a", true)).toEqual({ now: 199.98 });
  expect(lineAmountOf(under(0.1), "a", true)).toEqual({ before: 199.98, now: 199.88 });
  expect(lineAmountOf(under(0.1), "a", false)).toEqual({ before: 999.9, now: 999.8 });
  expect(lineAmountOf(under(0), "b", true)).toBeUndefined();
});

test("an offer holds for its products, from enough pieces on", () => {
  const offer = { valid: true, productIds: ["5"], productCount: 2, discountDescribeText: "2+" };
  const offers = [offer, { ...offer, valid: false }, { ...offer, productIds: [6] }];
  // The product id matches as number or text. The second offer is dropped as invalid and the third
  // as meant for another product.
  expect(offersFor({ sn: "a", productId: 5, quantity: 2 }, offers)).toEqual(["2+"]);
  expect(offersFor({ sn: "a", productId: 5, quantity: 1 }, offers)).toEqual([]);
});
