/*
 * Holds the list of collected products, taken from the content of the last COLLECT_LIST reply, or
 * empty when that brings none.
 */
import { createSlice, payloadField } from "../createSlice";

export const COLLECT_LIST = "COLLECT_LIST";
export const DELETE_COLLECT = "DELETE_COLLECT";

export interface CollectState {
  collectList: unknown[];
}

export const collect = createSlice<CollectState>(
  { collectList: [] },
  { [COLLECT_LIST]: (reply) => ({ collectList: payloadField<unknown[]>(reply, "content") ?? [] }) },
);
