import { createSlice } from "../createSlice";

export const CARD_RECEIVE_STATUS = "CARD_RECEIVE_STATUS";
export const CARD_ADD = "CARD_ADD";
export const CARD_LIST = "CARD_LIST";
export const CARD_RECORD = "CARD_RECORD";
export const CARD_RECEIVE = "CARD_RECEIVE";
export const CARD_PUYCARDPAGEINFO = "CARD_PUYCARDPAGEINFO";

export interface CardState {
  orderList: unknown;
  receiveStatus: unknown;
}

export const card = createSlice<CardState>(
  { orderList: null, receiveStatus: null },
  { [CARD_RECEIVE_STATUS]: (reply) => ({ receiveStatus: reply.payload }) },
);
