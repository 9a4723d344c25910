import { API_ORDER_CHECK } from "../apiPaths";
import { createAction } from "../createAction";
import { CHECK_ORDER } from "../slices/order";

/** What is bought, how many of it, and under which plan; an id that nobody found is empty. */
export interface SkuOrder {
  skuId: number | "";
  quantity: number;
  instalmentMethodId: number | "";
}

/** The checkout of one SKU; without one, that of the whole cart. */
export const dispatchSettle = (payload?: SkuOrder) =>
  createAction({ url: API_ORDER_CHECK, type: CHECK_ORDER, payload });
