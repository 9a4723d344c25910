/*
 * Checks the price texts of a line and the amounts of an order, with and without credit features.
 */
import { amountLinesOf, linePriceOf } from "./orderAmounts";

const order = { id: 1, status: "PENDING_PAYMENT" } as const;

test.each([
  [0, true, { now: "1,298฿" }],
  [0, false, { now: "6,490฿" }],
  [0.1, true, { before: "1298฿", now: "1297.9฿" }],
  [0.1, false, { before: "1298฿", now: "1297.9฿" }],
])("a line with a discount of %p, credit features %p", (discount, isCredit, shown) => {
  // With a discount both kinds of member read the same, since it is taken off the down payment:
  // 1298 - 0.1 = 1297.9.
  const item = { sn: "", price: 6490, downPayment: 1298 };
  expect(linePriceOf({ ...item, productDiscountDownpaymentAmount: discount }, isCredit)).toEqual(
    shown,
  );
});

test("coins show only where they have paid something", () => {
  const amounts = { ...order, amount: 6490, downPayment: 1298, pointsDeductionAmount: 1178 };
  const texts = (pointsAmount: number | undefined, isCredit: boolean) =>
    amountLinesOf({ ...amounts, pointsAmount }, isCredit).map(({ text }) => text);
  // The remainder, 1298 - 120 = 1178, is handed in with the order and not worked out by
  // amountLinesOf.
  expect(texts(120, true)).toEqual(["1,298฿", "-120฿", "1,178฿"]);
  expect(texts(undefined, true)).toEqual(["1,298฿"]);
  expect(texts(120, false)).toEqual(["6,490฿"]);
});
