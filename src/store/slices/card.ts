/*
 * Remembers what the server last said about receiving a card. Of the types declared here only
 * CARD_RECEIVE_STATUS has a handler.
 */
import type { CardReceiveStatus } from "../cardRecords";
import { createSlice } from "../createSlice";

export const CARD_RECEIVE_STATUS = "CARD_RECEIVE_STATUS";
export const CARD_ADD = "CARD_ADD";
export const CARD_LIST = "CARD_LIST";
export const CARD_RECORD = "CARD_RECORD";
export const CARD_RECEIVE = "CARD_RECEIVE";
export const CARD_PUYCARDPAGEINFO = "CARD_PUYCARDPAGEINFO";

export interface CardState {
  orderList: unknown;
  /** Null until the server has said it, and when it says nothing. */
  receiveStatus: CardReceiveStatus | null;
}

export const card = createSlice<CardState>(
  { orderList: null, receiveStatus: null },
  {
    // A reply without a payload resets the status to null, so an old status does not outlive a
    // refused request.
    [CARD_RECEIVE_STATUS]: ({ payload }) => ({
      receiveStatus: (payload as CardReceiveStatus | undefined) ?? null,
    }),
  },
);
