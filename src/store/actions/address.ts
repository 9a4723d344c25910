import {
  API_ADD_GETAREA,
  API_ADD_RECEIVER,
  API_RECEIVER_DELETE,
  API_RECEIVER_LIST,
  API_RECEIVER_UPDATE,
} from "../apiPaths";
import { createAction } from "../createAction";
import type { CheckoutReceiver } from "../orderRecords";
import {
  ADD_GETAREA,
  ADD_RECEIVER,
  RECEIVER_DELETE,
  RECEIVER_LIST,
  RECEIVER_UPDATE,
} from "../slices/address";

type Id = number | string;

/** A new address as the forms send it. */
export interface ReceiverForm {
  consignee: string;
  address: string;
  zipCode: string;
  phone: string;
  isDefault: boolean;
  areaId: Id;
}

/** One entry of a level of the area tree. */
export interface AreaEntry {
  name: string;
  value: Id;
}

export const dispatchaddReceiver = (payload: ReceiverForm) =>
  createAction({ url: API_ADD_RECEIVER, type: ADD_RECEIVER, method: "POST", payload });

/** The provinces; with a parent, what lies in it. */
export const addGetarea = (payload?: { parentId: Id }) =>
  createAction<AreaEntry[] | undefined>({ url: API_ADD_GETAREA, type: ADD_GETAREA, payload });

export const dispatchReceiverList = () =>
  createAction<{ content?: CheckoutReceiver[] } | undefined>({
    url: API_RECEIVER_LIST,
    type: RECEIVER_LIST,
  });

export const dispatchReceiverUpdate = (payload: { id: Id; isDefault: boolean }) =>
  createAction({ url: API_RECEIVER_UPDATE, type: RECEIVER_UPDATE, method: "POST", payload });

export const dispatchReceiverDelete = (payload: { receiverId: Id }) =>
  createAction({ url: API_RECEIVER_DELETE, type: RECEIVER_DELETE, payload });
