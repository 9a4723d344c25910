import {
  API_ADD,
  API_CART,
  API_CART_CLEAR,
  API_CART_REMOVE,
  API_CART_UPDATE,
  API_ORDER_CHECK,
} from "../apiPaths";
import type { CartInfo } from "../cartRecords";
import { createAction } from "../createAction";
import {
  CART_ADD,
  CART_CHECK,
  CART_CLEAR,
  CART_LIST,
  CART_REMOVE,
  CART_UPDATE,
} from "../slices/cart";
import type { SkuOrder } from "./order";

export const dispatchCart = () =>
  createAction<CartInfo | undefined>({ url: API_CART, type: CART_LIST });

/** `quantity` is what the line is to hold, not what is added to it. */
export const dispatchUpdate = (payload: { skuId: number | string; quantity: number }) =>
  createAction({ url: API_CART_UPDATE, type: CART_UPDATE, method: "POST", payload });

export const dispatchClear = () =>
  createAction({ url: API_CART_CLEAR, type: CART_CLEAR, method: "POST" });

/** The SKUs' ids, joined by commas. */
export const dispatchRemove = (payload: { skuIds: string }) =>
  createAction({ url: API_CART_REMOVE, type: CART_REMOVE, method: "POST", payload });

/** Puts pieces of one SKU into the member's cart. */
export const dispatchAdd = (payload: SkuOrder) =>
  createAction({ url: API_ADD, type: CART_ADD, method: "POST", payload });

/** Whether the whole cart can be ordered as it is. */
export const dispatchCheckout = () => createAction({ url: API_ORDER_CHECK, type: CART_CHECK });
