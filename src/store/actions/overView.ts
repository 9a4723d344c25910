/*
 * Builds the requests that view one order, confirm its receipt or cancel it. They share one
 * payload type, and an orderId that is missing is passed on as it is.
 */
import { API_ORDER_CANCEL, API_OVER_RECEIVE, API_OVER_VIEW } from "../apiPaths";
import { createAction } from "../createAction";
import type { OrderView } from "../orderRecords";
import { ORDER_CANCEL, OVER_RECEIVE, OVER_VIEW } from "../slices/overView";

interface OneOrder {
  /** A link may lack it. */
  orderId?: number | string;
}

export const overView = (payload: OneOrder) =>
  createAction<OrderView | null | undefined>({ url: API_OVER_VIEW, type: OVER_VIEW, payload });

export const overReceive = (payload: OneOrder) =>
  createAction({ url: API_OVER_RECEIVE, type: OVER_RECEIVE, method: "POST", payload });

export const overCancel = (payload: OneOrder) =>
  createAction({ url: API_ORDER_CANCEL, type: ORDER_CANCEL, method: "POST", payload });
