import { databaseCallback } from "../database/databaseCallback";
import type { ObjectId } from "../database/objectId";
import { flushNewMessageCount, flushRosterList } from "./flushRosters";

/** The roster row of the chat that the member is looking at. */
let inView: ObjectId | undefined;

/** The member has seen the chat. */
export function rosterClearMessageCount(id: ObjectId): void {
  databaseCallback((database) =>
    database.update("Roster", { id, newMessageCount: { not: 0 } }, { newMessageCount: 0 }),
  );
}

/** Has the screens draw what is new in the chat list. What has come into the chat in view is read. */
export async function showChatList(): Promise<void> {
  if (inView) rosterClearMessageCount(inView);
  await Promise.all([flushRosterList(), flushNewMessageCount()]);
}

/** The member looks at the chat until the returned function is called. */
export function lookAtChat(id: ObjectId): () => void {
  inView = id;
  void showChatList();
  return () => {
    inView = undefined;
  };
}
