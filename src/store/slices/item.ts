import { createSlice } from "../createSlice";

export const ITEM_INFO = "ITEM_INFO";
export const PURCHASEITEM_INFO = "PURCHASEITEM_INFO";
export const ITEM_AGING = "ITEM_AGING";
export const ITEM_SAVEPRODUCT = "ITEM_SAVEPRODUCT";
export const ITEM_ADDSAVE = "ITEM_ADDSAVE";
export const ITEM_FAVORITE = "ITEM_FAVORITE";

export interface ItemState {
  itemInfo: unknown;
  itemAging: unknown;
  itemSaveProduct: unknown;
}

const initial: ItemState = { itemInfo: {}, itemAging: {}, itemSaveProduct: {} };

export const item = createSlice(initial, {
  [ITEM_INFO]: (reply) => ({ itemInfo: reply.payload }),
  [PURCHASEITEM_INFO]: (reply) => ({ itemInfo: reply.payload }),
  [ITEM_AGING]: (reply) => ({ itemAging: reply.payload }),
  [ITEM_SAVEPRODUCT]: (reply) => ({ itemSaveProduct: reply.payload }),
});
