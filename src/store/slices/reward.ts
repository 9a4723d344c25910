/*
 * Keeps the payloads of the coupon list and of a single coupon.
 */
import { createSlice } from "../createSlice";

export const COUPON_LIST = "COUPON_LIST";
export const COUPON_INFO = "COUPON_INFO";
export const COUPON_RECEIVE = "COUPON_RECEIVE";

export interface RewardState {
  couponList: unknown;
  coupon?: unknown;
}

export const reward = createSlice<RewardState>(
  { couponList: [] },
  {
    // Without a payload this turns the initial empty array into undefined, so check before
    // looping.
    [COUPON_LIST]: (reply) => ({ couponList: reply.payload }),
    [COUPON_INFO]: (reply) => ({ coupon: reply.payload }),
  },
);
