import { API_ADD } from "../apiPaths";
import { createAction } from "../createAction";
import { CART_ADD } from "../slices/cart";
import type { SkuOrder } from "./order";

/** Puts pieces of one SKU into the member's cart. */
export const dispatchAdd = (payload: SkuOrder) =>
  createAction({ url: API_ADD, type: CART_ADD, method: "POST", payload });
