/*
 * Finds stored messages by id and marks the outcome of sending them. Both marks require an empty
 * `serverId`, so neither a late timer nor another try can change a message that the server has
 * confirmed.
 */
import { databaseCallback } from "../database/databaseCallback";
import type { ObjectId } from "../database/objectId";
import type { Message } from "../database/rows";
import { MessageSchema } from "../database/schemas";
import type { Changes } from "../database/store";
import { SENDING, SENDTIMEOUT } from "./sendStates";

/**
 * A missing row gives undefined, on which `onSend` stops its timer.
 */
export const findMessageById = (id: ObjectId): Message | undefined =>
  databaseCallback((database) => database.get(MessageSchema.name, id));

function updateUndelivered(id: ObjectId | undefined, changes: Changes<Message>): void {
  if (!id) return;
  databaseCallback((database) =>
    database.update(MessageSchema.name, { id, serverId: null }, changes),
  );
}

/** The server has not answered in time. */
export const updateFailureMessage = (id: ObjectId | undefined) =>
  updateUndelivered(id, { status: SENDTIMEOUT });

/** The member tries again. */
export const updateSendAgainMessage = (id: ObjectId | undefined) =>
  updateUndelivered(id, { status: SENDING, sendTime: new Date() });
