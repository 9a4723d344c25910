import { convertUriToFile } from "lib-native";

import {
  API_ORDER,
  API_ORDER_AUTH,
  API_ORDER_CALCULATE,
  API_ORDER_CHECK,
  API_ORDER_COUPON,
  API_ORDER_COUPONPRICE,
  API_ORDER_CREATE,
  API_ORDER_INTEGRAL_DEDUCTION,
  API_ORDER_PAYMENT,
  API_PUBLIC_UPLOAD,
} from "../apiPaths";
import { createAction } from "../createAction";
import type {
  CheckoutInfo,
  CouponPrice,
  OrderPaymentResult,
  OrderPointsDeduction,
} from "../orderRecords";
import {
  CHECK_ORDER,
  ORDER_AUTH,
  ORDER_CALCULATE,
  ORDER_COUPON,
  ORDER_COUPONPRICE,
  ORDER_CREATE,
  ORDER_INTEGRAL_DEDUCTION,
  ORDER_LIST,
  ORDER_PAYMENT,
  PUBLIC_UPLOAD,
} from "../slices/order";

type Id = number | string;

/** What is bought, how many of it, and under which plan; an id that nobody found is empty. */
export interface SkuOrder {
  skuId: Id;
  quantity: Id;
  instalmentMethodId: Id;
}

/** Which coupon is meant, and for what; a checkout of the cart names no SKU. */
export interface CouponQuestion {
  code: string | null;
  skuId?: Id;
  quantity?: Id;
}

/** The order as it is placed: one SKU, or the cart as it stood at the checkout. */
export interface OrderForm {
  skuId?: Id;
  quantity?: Id;
  cartTag?: string;
  shippingMethodId?: Id;
  /** Null for no coupon. */
  code: string | null;
  receiverId?: Id;
  instalmentMethodId: Id;
  useBalance: boolean;
  paymentMethodId?: Id;
  memo: string;
}

/** The checkout of one SKU; without one, that of the whole cart. */
export const dispatchSettle = (payload?: SkuOrder) =>
  createAction<CheckoutInfo | undefined>({ url: API_ORDER_CHECK, type: CHECK_ORDER, payload });

/** Whether a coupon may be used. The two coupon requests name the plan differently. */
export const dispatchSettleCoupon = (payload: CouponQuestion & { instalmentId?: Id }) =>
  createAction({ url: API_ORDER_COUPON, type: ORDER_COUPON, payload });

export const dispatchCoupnPrice = (payload: CouponQuestion & { instalmentMethodId?: Id }) =>
  createAction<CouponPrice | undefined>({
    url: API_ORDER_COUPONPRICE,
    type: ORDER_COUPONPRICE,
    payload,
  });

export const dispatchSettleCalculate = (payload?: object) =>
  createAction({ url: API_ORDER_CALCULATE, type: ORDER_CALCULATE, payload });

export const dispatchCreate = (payload: OrderForm) =>
  createAction<{ orderSns?: string[]; instalmentMethodId?: Id } | undefined>({
    url: API_ORDER_CREATE,
    type: ORDER_CREATE,
    method: "POST",
    payload,
  });

export const dispatchPayment = (payload: { orderSns?: string; instalmentMethodId?: Id }) =>
  createAction<OrderPaymentResult | undefined>({
    url: API_ORDER_PAYMENT,
    type: ORDER_PAYMENT,
    payload,
  });

export const orderPointAmount = (payload: { orderSn?: string }) =>
  createAction<OrderPointsDeduction | undefined>({
    url: API_ORDER_INTEGRAL_DEDUCTION,
    type: ORDER_INTEGRAL_DEDUCTION,
    payload,
  });

/** Proves that an order is paid: by the address of a slip, by coins, or by both. */
export const dispatchUploadAuth = (payload: {
  photoPath: string;
  orderSn?: string;
  consumptionPoints: Id;
}) => createAction({ url: API_ORDER_AUTH, type: ORDER_AUTH, method: "POST", payload });

export const dispatchPublicUpload = (payload: FormData) =>
  createAction<{ url?: string } | undefined>({
    url: API_PUBLIC_UPLOAD,
    type: PUBLIC_UPLOAD,
    method: "POST",
    payload,
  });

/** A picture as `dispatchPublicUpload` sends it; the server goes by the name's extension. */
export function photoForm(uri: string): FormData {
  const extension = uri.slice(uri.lastIndexOf(".") + 1);
  const file = convertUriToFile(uri, { name: `photo.${extension}`, type: `image/${extension}` });
  const form = new FormData();
  form.append("file", file as unknown as Blob);
  form.append("fileType", "IMAGE");
  return form;
}

export const dispatchOrderList = (payload?: object) =>
  createAction({ url: API_ORDER, type: ORDER_LIST, payload });
