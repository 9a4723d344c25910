/*
 * Builds the requests behind reviewing an order: one loads the order, the other posts the reviews.
 * overReceive in overView is a different function that posts to another path, so the module
 * matters in an import.
 */
import { API_COMMENT_TOCOMMENT, API_ORDER_COMMENT } from "../apiPaths";
import { createAction } from "../createAction";
import type { ReviewOrder } from "../orderRecords";
import { COMMENT_TOCOMMENT, ORDER_COMMENT } from "../slices/productReviews";

export const commentView = (payload: { orderId?: number | string }) =>
  createAction<ReviewOrder | null | undefined>({
    url: API_COMMENT_TOCOMMENT,
    type: COMMENT_TOCOMMENT,
    payload,
  });

/** Sends the reviews of an order, field by field. */
export const overReceive = (payload: object) =>
  createAction({ url: API_ORDER_COMMENT, type: ORDER_COMMENT, method: "POST", payload });
