/*
 * Collects the replies around an order: the list of orders, the checkout, coupons, calculated
 * amounts, payment and uploaded files. Some keys hold the whole reply and others just its payload,
 * so check the handler before reading a key. Creating an order, authorising it and the points
 * deduction have no handler here.
 */
import { createSlice, payloadField, type Reply } from "../createSlice";
import type { CheckoutInfo, CouponPrice, ShopOrder } from "../orderRecords";

export const ORDER_LIST = "ORDER_LIST";
export const CHECK_ORDER = "CHECK_ORDER";
export const ORDER_COUPON = "ORDER_COUPON";
export const ORDER_CALCULATE = "ORDER_CALCULATE";
export const ORDER_PAYMENT = "ORDER_PAYMENT";
export const PUBLIC_UPLOAD = "PUBLIC_UPLOAD";
/**
 * The value differs from the constant's name, so dispatch with the constant and not with typed-out
 * text.
 */
export const ORDER_COUPONPRICE = "API_ORDER_COUPONPRICE";
export const ORDER_CREATE = "ORDER_CREATE";
export const ORDER_AUTH = "ORDER_AUTH";
export const ORDER_INTEGRAL_DEDUCTION = "ORDER_INTEGRAL_DEDUCTION";

/** Replies outlive the visit that asked for them, and refused ones bring no payload. */
export interface OrderState {
  orderList: ShopOrder[] | null;
  orderInfo: Reply;
  checkInfo?: CheckoutInfo;
  coupon: unknown;
  calculate: unknown;
  result: Reply | null;
  files: Reply | null;
  coupnPrice?: CouponPrice;
}

const initial: OrderState = {
  orderList: null,
  orderInfo: {},
  checkInfo: {},
  coupon: null,
  calculate: {},
  result: null,
  files: null,
  coupnPrice: {},
};

export const order = createSlice(initial, {
  // The orders lie at payload.page.content. Null means that no reply has come yet, while a reply
  // without orders, refused ones included, gives an empty list; orderInfo keeps the whole reply to
  // tell these apart.
  [ORDER_LIST]: (reply) => ({
    orderInfo: reply,
    orderList: payloadField<{ content?: ShopOrder[] }>(reply, "page")?.content ?? [],
  }),
  // A refused reply puts undefined in place of the initial empty object.
  [CHECK_ORDER]: (reply) => ({ checkInfo: reply.payload as CheckoutInfo | undefined }),
  [ORDER_COUPON]: (reply) => ({ coupon: reply.payload }),
  [ORDER_CALCULATE]: (reply) => ({ calculate: reply.payload }),
  [ORDER_PAYMENT]: (reply) => ({ result: reply }),
  [PUBLIC_UPLOAD]: (reply) => ({ files: reply }),
  [ORDER_COUPONPRICE]: (reply) => ({ coupnPrice: reply.payload as CouponPrice | undefined }),
});
