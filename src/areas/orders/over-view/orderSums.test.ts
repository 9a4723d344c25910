/*
 * Checks the amounts shown for a line and for a whole order, with and without credit features.
 */
import { lineSumOf, orderSumsOf } from "./orderSums";

const order = { id: 1, status: "SHIPPED" } as const;

test.each([
  [0, true, { now: "1,298฿" }],
  [0, false, { now: "6,490฿" }],
  [0.1, true, { before: "1,298B", now: "1,297.9B" }],
  [0.1, false, { before: "1,298B", now: "1,297.9B" }],
])("a line with a discount of %p, credit features %p", (discount, isCredit, shown) => {
  // The discount comes off the down payment, not the price: 1298 - 0.1 = 1297.9 in both modes.
  // Only without a discount does isCredit choose between 1298 and 6490.
  const item = { sn: "", price: 6490, downPayment: 1298 };
  expect(lineSumOf({ ...item, productDiscountDownpaymentAmount: discount }, isCredit)).toEqual(
    shown,
  );
});

test("members with credit see the down payment and its discounts, others the total", () => {
  // 6490 × 0.2 gives the 1298 of the first sum; the discounts of 100 + 0.1 leave 1197.9.
  const amounts = { ...order, price: "6490", downPaymentRate: 0.2, downPayment: 1197.9 };
  const texts = (discounts: object, isCredit = true) =>
    orderSumsOf({ ...amounts, amount: 6390.5, ...discounts }, isCredit).map(({ amount }) => amount);
  const discounts = { couponAmount: 100, productDiscountDownpaymentAmountTotal: 0.1 };
  expect(texts(discounts)).toEqual(["1,298฿", "-100.1฿", "1,197.9฿"]);
  expect(texts({})).toEqual(["1,298฿", "0฿", "1,197.9฿"]);
  expect(texts(discounts, false)).toEqual(["6,390.5฿"]);
});
