import { summaryOf, viewOf } from "./cartView";

const line = { skuId: 1, productId: 7, price: "0.1", downPayment: null, quantity: 3 };
const full = { cartListItemJsonVos: [line, { ...line, price: 0.2 }], quantity: 4 };

test("a cart that counts no pieces leaves the sums of the one before", () => {
  const uncounted = { cartListItemJsonVos: [line], quantity: 0 };
  expect(summaryOf(viewOf(uncounted), false)).toEqual({ totalPrice: 0, nums: 0 });
  const former = viewOf(full);
  expect(summaryOf(former, false)).toEqual({ totalPrice: 0.3, nums: 4 });
  expect(summaryOf(viewOf(uncounted, former), false)).toEqual({ totalPrice: 0.3, nums: 4 });
});
