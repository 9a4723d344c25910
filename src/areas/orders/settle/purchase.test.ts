/*
 * Checks how link params become a purchase and how a checkout's choices become the order form.
 */
import { orderFormOf, purchaseOf } from "./purchase";

test("only no params at all mean the cart", () => {
  expect(purchaseOf(undefined)).toBeUndefined();
  expect(purchaseOf({})).toBeUndefined();
  expect(purchaseOf({ quantity: "2" })).toEqual({
    skuId: "",
    instalmentMethodId: "",
    quantity: "2",
  });
});

test("the cart is ordered as it stood at the checkout", () => {
  const info = { cart: { tag: "t1" }, defaultShippingMethod: { id: 1 } };
  const choices = { info, coupon: null, receiver: { id: 9 }, planId: 3, memo: "" };
  // Without a purchase the form names the cart by its tag, and a default pay method that info
  // lacks stays undefined.
  const form = orderFormOf(undefined, choices);
  expect(form).toEqual({
    cartTag: "t1",
    shippingMethodId: 1,
    code: null,
    receiverId: 9,
    instalmentMethodId: 3,
    useBalance: false,
    paymentMethodId: undefined,
    memo: "",
  });
});
