import dayjs from "dayjs";

import { getChannelName } from "../body/channelName";
import { deletionId } from "../body/deletions";
import { MESSAGE_CATE_S } from "../body/kinds";
import { getNabriId } from "../connection/mqttData";
import { keepRead } from "../database/keepRead";
import type { Message, Roster } from "../database/rows";
import type { Store } from "../database/store";
import type { MemberMessageResponse } from "../protocol/packets.generated";
import { noteGap } from "./syncGaps";

/** A message as the server sent it, with the row that it becomes. */
export interface ReceivedMessage {
  message: MemberMessageResponse;
  row: Message;
}

const chatFields = [
  "id",
  "rosterId",
  "type",
  "status",
  "newMessageCount",
  "lastMessageTime",
] as const;
type Chat = Pick<Roster, (typeof chatFields)[number]> &
  Partial<Pick<Roster, "lastMessageId" | "lastMessage">>;

/** Roster rows by channel name, as far as messages concern them. */
export type ChatsByChannel = Map<string, Chat[]>;

/** A history of thousands of messages comes in small pages, which keep asking for the same few rows. */
const knownChats = keepRead("Roster", (): ChatsByChannel => new Map());
const deletedIds = keepRead(
  "Deletion",
  (database) => new Set(database.find("Deletion").map(({ id }) => id)),
);

const SYSTEM_SENDER = "-1";
const MONTHS_OF_SYSTEM_MESSAGES = 3;

/** Leaves out the copies of what the member has deleted: to the phone, they never came. */
export function withoutDeleted(database: Store, received: ReceivedMessage[]): ReceivedMessage[] {
  const deleted = deletedIds.of(database);
  if (!deleted.size) return received;
  const isDeleted = ({ id, serverId = id, fromId }: Message) =>
    deleted.has(id) ||
    deleted.has(deletionId(id, fromId)) ||
    // Where its own id was taken, the message was stored under the server's.
    deleted.has(deletionId(serverId, fromId));
  return received.filter(({ row }) => !isDeleted(row));
}

/** Tells the chat list of a new message. */
function announce({ message, row }: ReceivedMessage, chat: Chat, ownId: string | undefined): void {
  const isOwn = message.fromId === ownId;
  const isForReading =
    message.channelType !== "S" || (!isOwn && row.contentType !== MESSAGE_CATE_S);
  if (isForReading && !isOwn) chat.newMessageCount += 1;
  if (chat.lastMessageTime && row.createdTime < chat.lastMessageTime) return;
  chat.lastMessageId = row.id;
  chat.lastMessageTime = row.createdTime;
  if (isForReading) chat.lastMessage = row.body;
}

/** The rows of a batch's chats; one query asks for those that are not known yet. */
function chatsOf(database: Store, received: ReceivedMessage[]): ChatsByChannel {
  const chats = knownChats.of(database);
  const unknown = received.filter(({ row }) => !chats.has(row.channel));
  if (!unknown.length) return chats;
  const found: ChatsByChannel = new Map(unknown.map(({ row }) => [row.channel, []]));
  const filter = { rosterId: { in: unknown.map(({ message }) => message.channelId) } };
  for (const chat of database.find("Roster", filter, { only: [...chatFields] })) {
    found.get(getChannelName(chat.rosterId, chat.type))?.push(chat);
  }
  for (const [channel, rows] of found) chats.set(channel, rows);
  return chats;
}

const isOutdated = ({ createdTime }: Message) =>
  dayjs(createdTime).isBefore(dayjs().subtract(MONTHS_OF_SYSTEM_MESSAGES, "month"));

/** Whether the message is news: a copy of one that was delivered before changes nothing. */
function storeMessage(database: Store, row: Message): boolean {
  if (database.insert("Message", row)) return true;
  const { id, fromId, serverId } = row;
  if (database.update("Message", { id, fromId, serverId: null }, row)) return true;
  if (!serverId || database.exists("Message", { id, fromId })) return false;
  // Phones choose the ids, and a stranger may have taken that of a friend's message: both have a place.
  row.id = serverId;
  return database.insert("Message", row);
}

const originOf = ({ id, fromId }: Pick<Message, "id" | "fromId">) => `${id} ${fromId}`;

/** Those of a batch that were delivered before, by one query for all. */
function deliveredOf(database: Store, received: ReceivedMessage[]): Set<string> {
  const filter = { id: { in: received.map(({ row }) => row.id) }, serverId: { not: null } };
  return new Set(database.find("Message", filter, { only: ["id", "fromId"] }).map(originOf));
}

/** A notice in a chat. The server forgets it once the phone has it. */
export const isChatNotice = ({ message, row }: ReceivedMessage) =>
  message.channelType !== "S" && row.contentType === MESSAGE_CATE_S;

interface Stored {
  chats: ChatsByChannel;
  /** Whether the chat list has changed. */
  hasNews: boolean;
  /** Whether there was nothing to store. */
  isKnown: boolean;
}

/**
 * Stores a batch, whole or not at all. Messages that were delivered before and old ones of the system
 * are left out.
 */
export function storeMessages(database: Store, received: ReceivedMessage[]): Stored {
  const ownId = getNabriId();

  const store = () => {
    const chats = chatsOf(database, received);
    const changed = new Set<Chat>();
    let isKnown = true;
    // Where one copy comes, more of them follow.
    let delivered: Set<string> | undefined;

    for (const one of received) {
      const { message, row } = one;
      if (message.fromId === SYSTEM_SENDER && isOutdated(row)) continue;
      if (delivered?.has(originOf(row))) continue;
      if (!storeMessage(database, row)) {
        delivered ??= deliveredOf(database, received);
        continue;
      }
      isKnown = false;
      if (row.deleted) continue;
      for (const chat of chats.get(row.channel) ?? []) {
        announce(one, chat, ownId);
        changed.add(chat);
      }
    }
    for (const { id, newMessageCount, lastMessageId, lastMessageTime, lastMessage } of changed) {
      const news = { newMessageCount, lastMessageId, lastMessageTime, lastMessage };
      database.update("Roster", { id }, news);
    }
    knownChats.isUpToDate(database);
    return { chats, hasNews: changed.size > 0, isKnown };
  };
  // What nobody would send again has to be safe before the server forgets it.
  return received.some(isChatNotice) ? database.write(store) : database.collect(store, noteGap);
}
