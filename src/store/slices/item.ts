/*
 * Holds one product at a time for the product screens: its details, its instalment offers and the
 * short form used for questions. Each part arrives with its own reply, so they can belong to
 * different products for a while.
 */
import { createSlice } from "../createSlice";
import type { ConsultationProduct, InstalmentTable, ProductDetail } from "../productRecords";

export const ITEM_INFO = "ITEM_INFO";
export const PURCHASEITEM_INFO = "PURCHASEITEM_INFO";
export const ITEM_AGING = "ITEM_AGING";
export const ITEM_SAVEPRODUCT = "ITEM_SAVEPRODUCT";
export const ITEM_ADDSAVE = "ITEM_ADDSAVE";
export const ITEM_FAVORITE = "ITEM_FAVORITE";

/** The last product of the whole app; a refused reply leaves no payload. */
export interface ItemState {
  itemInfo?: ProductDetail | null;
  itemAging?: InstalmentTable | null;
  itemSaveProduct?: ConsultationProduct | null;
}

/**
 * Empty objects let screens read fields before the first reply; after a refused one the key itself
 * is undefined.
 */
const initial: ItemState = { itemInfo: {}, itemAging: {}, itemSaveProduct: {} };

export const item = createSlice(initial, {
  [ITEM_INFO]: (reply) => ({ itemInfo: reply.payload as ProductDetail }),
  // Shares itemInfo with ITEM_INFO, so whichever reply comes last wins.
  [PURCHASEITEM_INFO]: (reply) => ({ itemInfo: reply.payload as ProductDetail }),
  [ITEM_AGING]: (reply) => ({ itemAging: reply.payload as InstalmentTable }),
  [ITEM_SAVEPRODUCT]: (reply) => ({ itemSaveProduct: reply.payload as ConsultationProduct }),
});
