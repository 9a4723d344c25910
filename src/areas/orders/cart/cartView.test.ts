/*
 * Checks how a view is derived from a cart, and how sums and ticks pass from one view to the next.
 */
import { summaryOf, tickAll, tickLine, viewOf } from "./cartView";

const line = { skuId: 1, productId: 7, price: "0.1", downPayment: null, quantity: 3 };
const full = { cartListItemJsonVos: [line, { ...line, price: 0.2 }], quantity: 4 };

test("a cart that counts no pieces leaves the sums of the one before", () => {
  const uncounted = { cartListItemJsonVos: [line], quantity: 0 };
  expect(summaryOf(viewOf(uncounted), false)).toEqual({ totalPrice: 0, nums: 0 });
  const former = viewOf(full);
  // The text "0.1" and the number 0.2 add up to exactly 0.3, where plain floating point would give
  // 0.30000000000000004.
  expect(summaryOf(former, false)).toEqual({ totalPrice: 0.3, nums: 4 });
  expect(summaryOf(viewOf(uncounted, former), false)).toEqual({ totalPrice: 0.3, nums: 4 });
});

test("the box for all follows the lines, and a new cart comes without ticks", () => {
  const info = { cartListItemJsonVos: [line, { ...line, skuId: 2 }] };
  const one = tickLine(viewOf(info), 1);
  expect(one).toMatchObject({ checked: [1], selectAll: false });
  const both = tickLine(one, 2);
  expect(both).toMatchObject({ checked: [1, 2], selectAll: true });
  expect(tickLine(both, 1)).toMatchObject({ checked: [2], selectAll: false });
  // With everything ticked the box for all clears the ticks; with only some ticked it completes
  // them.
  expect(tickAll(both)).toMatchObject({ checked: [], selectAll: false });
  expect(tickAll(one)).toMatchObject({ checked: [1, 2], selectAll: true });
  // The copy has the same lines but is another object, and that alone drops the ticks.
  expect(viewOf({ ...info }, both).checked).toEqual([]);
});
