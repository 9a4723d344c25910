/*
 * Builds the requests for a member's receiver addresses and for the areas to choose from. Each
 * function pairs a path with its type from the address slice and leaves the rest to createAction.
 */
import type { AreaOption, ReceiverAddress, ReceiverFields } from "lib-native";

import {
  API_ADD_GETAREA,
  API_ADD_RECEIVER,
  API_RECEIVER_DELETE,
  API_RECEIVER_LIST,
  API_RECEIVER_UPDATE,
} from "../apiPaths";
import { createAction } from "../createAction";
import {
  ADD_GETAREA,
  ADD_RECEIVER,
  RECEIVER_DELETE,
  RECEIVER_LIST,
  RECEIVER_UPDATE,
} from "../slices/address";

type Id = number | string;

export const dispatchaddReceiver = (payload: ReceiverFields) =>
  createAction({ url: API_ADD_RECEIVER, type: ADD_RECEIVER, method: "POST", payload });

/** The provinces; with a parent, what lies in it. */
export const addGetarea = (payload?: { parentId: Id }) =>
  createAction<AreaOption[] | undefined>({ url: API_ADD_GETAREA, type: ADD_GETAREA, payload });

export const dispatchReceiverList = () =>
  createAction<{ content?: ReceiverAddress[] } | undefined>({
    url: API_RECEIVER_LIST,
    type: RECEIVER_LIST,
  });

/**
 * The payload has room for the id and the default flag only, so the text of an address is not
 * changed from here.
 */
export const dispatchReceiverUpdate = (payload: { id: Id; isDefault: boolean }) =>
  createAction({ url: API_RECEIVER_UPDATE, type: RECEIVER_UPDATE, method: "POST", payload });

/**
 * The id travels as receiverId here, while the update calls the same thing id.
 */
export const dispatchReceiverDelete = (payload: { receiverId: Id }) =>
  createAction({ url: API_RECEIVER_DELETE, type: RECEIVER_DELETE, payload });
