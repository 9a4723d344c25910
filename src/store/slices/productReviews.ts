/*
 * Keeps the last COMMENT_TOCOMMENT reply whole; ORDER_COMMENT has no handler here, so sending a
 * review leaves commentTo unchanged.
 */
import { createSlice, type Reply } from "../createSlice";

export const COMMENT_TOCOMMENT = "COMMENT_TOCOMMENT";
export const ORDER_COMMENT = "ORDER_COMMENT";

export interface ProductReviewsState {
  commentTo: Reply;
}

export const productReviews = createSlice<ProductReviewsState>(
  { commentTo: {} },
  { [COMMENT_TOCOMMENT]: (reply) => ({ commentTo: reply }) },
);
