import type { OrderForm, SkuOrder } from "../../../store/actions/order";
import type { CheckoutChoices } from "./choices";

/** One SKU that is bought at once; without params, the whole cart. A link may leave some out. */
export type SettleParams = Partial<SkuOrder> | undefined;

/** What is bought at once; nothing for the cart. */
export function purchaseOf(params: SettleParams): SkuOrder | undefined {
  if (!params || Object.keys(params).length === 0) return undefined;
  // What a link leaves out is sent empty, so that the server does not take it for the cart.
  const { skuId = "", instalmentMethodId = "", quantity = "" } = params;
  return { skuId, instalmentMethodId, quantity };
}

/** Names an order on its way. The page opened anew begins with the usual address, plan and coupon. */
export const orderOf = (purchase: SkuOrder | undefined) =>
  `order of ${purchase ? `${purchase.skuId} ${purchase.quantity}` : "the cart"}`;

let cartCheckouts = 0;

/**
 * Tells checkouts apart, so that another purchase is a page of its own. So is every checkout of the
 * cart: what lies in it may have changed since the one before.
 */
export function oneForEachPurchase({ params }: { params?: SettleParams }): string {
  const purchase = purchaseOf(params);
  return purchase ? Object.values(purchase).join("-") : `cart ${++cartCheckouts}`;
}

/** The order as the checkout shows it. */
export const orderFormOf = (
  purchase: SkuOrder | undefined,
  { info, coupon, receiver, planId, memo }: CheckoutChoices,
): OrderForm => ({
  ...(purchase
    ? { skuId: purchase.skuId, quantity: purchase.quantity }
    : { cartTag: info.cart?.tag }),
  shippingMethodId: info.defaultShippingMethod?.id,
  code: coupon?.code ?? null,
  receiverId: receiver?.id,
  instalmentMethodId: planId ?? 0,
  useBalance: false,
  paymentMethodId: info.defaultPaymentMethod?.id,
  memo,
});
