/*
 * Keeps the list of messages whose files are uploading in one shared cell, replacing the array at
 * each change instead of altering it.
 */
import { cells } from "../../cells/cells";
import type { MessageWithBody } from "../body/messageWithBody";
import type { ObjectId } from "../database/objectId";
import { UPLOADFAIL } from "../send/sendStates";
import { tempChatAtom } from "./chatWindow";

export const addTempChatMessage = (items: MessageWithBody[]) =>
  cells.set(tempChatAtom, (uploads) => [...uploads, ...items]);

/**
 * An id that isn't in the list removes nothing, so deleteMessages can call this for stored
 * messages too.
 */
export const delTempChatMessage = (id: ObjectId) =>
  cells.set(tempChatAtom, (uploads) => uploads.filter((item) => item.id !== id));

/** The file did not get through; the member may try again. */
export const uploadFailed = (id: ObjectId) =>
  cells.set(tempChatAtom, (uploads) =>
    uploads.map((item) => (item.id === id ? { ...item, status: UPLOADFAIL } : item)),
  );
