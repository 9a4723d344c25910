/*
 * Keeps the last OVER_VIEW reply whole. Receiving or cancelling an order has no handler here and
 * leaves overList as it was.
 */
import { createSlice, type Reply } from "../createSlice";

export const OVER_VIEW = "OVER_VIEW";
export const OVER_RECEIVE = "OVER_RECEIVE";
export const ORDER_CANCEL = "ORDER_CANCEL";

export interface OverViewState {
  overList: Reply;
}

export const overView = createSlice<OverViewState>(
  { overList: {} },
  { [OVER_VIEW]: (reply) => ({ overList: reply }) },
);
