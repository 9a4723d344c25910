/*
 * Keeps the reply to an added address and the member's list of receiver addresses. The update,
 * delete and area types have no handler here, so a changed address shows in the list only after a
 * new RECEIVER_LIST reply.
 */
import type { ReceiverAddress } from "lib-native";

import { createSlice, payloadField, type Reply } from "../createSlice";

export const ADD_RECEIVER = "ADD_RECEIVER";
export const RECEIVER_LIST = "RECEIVER_LIST";
export const RECEIVER_UPDATE = "RECEIVER_UPDATE";
export const RECEIVER_DELETE = "RECEIVER_DELETE";
export const ADD_GETAREA = "ADD_GETAREA";

export interface AddressState {
  addReceiver: Reply;
  receiverList: ReceiverAddress[] | null;
}

export const address = createSlice<AddressState>(
  { addReceiver: {}, receiverList: null },
  {
    [ADD_RECEIVER]: (reply) => ({ addReceiver: reply }),
    // A reply without content gives null, which is also the value before the first load.
    [RECEIVER_LIST]: (reply) => ({
      receiverList: payloadField<ReceiverAddress[]>(reply, "content") ?? null,
    }),
  },
);
