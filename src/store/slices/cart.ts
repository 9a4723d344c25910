/*
 * Keeps the last cart reply whole and, beside it, the items taken out of it. Only CART_LIST fills
 * them; the types for changing the cart have no handler here.
 */
import type { CartListItem } from "../cartRecords";
import { createSlice, payloadField, type Reply } from "../createSlice";

export const CART_LIST = "CART_LIST";
export const CART_UPDATE = "CART_UPDATE";
export const CART_CLEAR = "CART_CLEAR";
export const CART_REMOVE = "CART_REMOVE";
export const CART_CHECK = "CART_CHECK";
export const CART_ADD = "CART_ADD";

export interface CartState {
  cartInfo: Reply;
  cartList: CartListItem[] | null;
}

export const cart = createSlice<CartState>(
  { cartInfo: {}, cartList: null },
  {
    // Both keys come from the same reply and so always match. An empty cart stays an empty array,
    // while null means that no items came.
    [CART_LIST]: (reply) => ({
      cartInfo: reply,
      cartList: payloadField<CartListItem[]>(reply, "cartListItemJsonVos") ?? null,
    }),
  },
);
