import { useAtomValue } from "jotai";

import { cells } from "../../cells/cells";
import { convertDbMessageWithBody, type MessageWithBody } from "../body/messageWithBody";
import { databaseCallback } from "../database/databaseCallback";
import { memberCell } from "../database/memberCell";
import type { ObjectId } from "../database/objectId";
import type { Message } from "../database/rows";
import { MessageSchema } from "../database/schemas";
import type { Filter } from "../database/store";

const PAGE_SIZE = 20;

interface ChatWindow {
  /** Channel name of the open chat. */
  channel?: string;
  /** The oldest loaded message. */
  firstId?: ObjectId;
}

interface ChatMessages {
  loading: boolean;
  /** Oldest first. */
  data: MessageWithBody[];
}

const nothingLoaded: ChatMessages = { loading: true, data: [] };
const noMessages: MessageWithBody[] = [];
const byId = (one: MessageWithBody, other: MessageWithBody) => (one.id < other.id ? -1 : 1);

export const chatChannelAtom = memberCell<ChatWindow>({});
export const chatAtom = memberCell(nothingLoaded);
/**
 * Outgoing pictures, videos and recordings of all chats that are still uploading, or have failed to, and
 * are not stored yet.
 */
export const tempChatAtom = memberCell(noMessages);

const stored = (channel: string | undefined): Filter<Message> => ({
  channel,
  deleted: { not: true },
});

const oldestFirst = { order: { id: "ascending" } } as const;
const newestPage = { order: { id: "descending" }, limit: PAGE_SIZE } as const;

/** All that changes of a stored message: its way to the server. */
const progress = ["id", "serverId", "status", "sendTime"] as const;

const isUnchanged = (item: MessageWithBody | undefined, row: Partial<Message>) =>
  item !== undefined &&
  item.serverId === row.serverId &&
  item.status === row.status &&
  item.sendTime?.getTime() === row.sendTime?.getTime();

/**
 * Reads messages, the oldest first. Those that are shown and have not changed are not read again and
 * stay the same items, so that one echo in a long chat costs and draws one bubble.
 */
function read(
  filter: Filter<Message>,
  selection: typeof oldestFirst | typeof newestPage,
): MessageWithBody[] | undefined {
  return databaseCallback((database) => {
    const { name } = MessageSchema;
    const inOrder = <Row>(rows: Row[]) => (selection === newestPage ? rows.reverse() : rows);
    const shown = new Map(cells.get(chatAtom).data.map((item) => [item.id, item]));
    if (!shown.size)
      return inOrder(convertDbMessageWithBody(database.find(name, filter, selection)));

    const rows = inOrder(database.find(name, filter, { ...selection, only: [...progress] }));
    const changed = rows.filter((row) => !isUnchanged(shown.get(row.id), row)).map(({ id }) => id);
    const news = changed.length ? database.find(name, { id: { in: changed } }) : [];
    for (const item of convertDbMessageWithBody(news)) shown.set(item.id, item);
    return rows.map(({ id }) => shown.get(id)!);
  });
}

/**
 * Loads the window again: everything from its first message on, but at least the newest page. Right after
 * a login older messages are still arriving, and a short chat has nothing to scroll that would load them.
 */
export async function refreshChat(): Promise<void> {
  const { channel, firstId } = cells.get(chatChannelAtom);
  const shown = firstId && read({ ...stored(channel), id: { from: firstId } }, oldestFirst);
  const isFull = shown && shown.length >= PAGE_SIZE;
  const items = isFull ? shown : read(stored(channel), newestPage);
  if (!items) return;
  if (items[0]?.id !== firstId) cells.set(chatChannelAtom, { channel, firstId: items[0]?.id });
  cells.set(chatAtom, (before) => {
    const { loading, data } = before;
    const isSame = data.length === items.length && items.every((item, at) => item === data[at]);
    return isSame && !loading ? before : { loading: false, data: items };
  });
}

/** Puts the page before the first message in front of the window. */
export async function fetchPreviousChat(): Promise<void> {
  const { channel, firstId } = cells.get(chatChannelAtom);
  if (!firstId) return;
  const items = read({ ...stored(channel), id: { before: firstId } }, newestPage);
  if (!items?.length) return;
  cells.set(chatChannelAtom, { channel, firstId: items[0]!.id });
  cells.set(chatAtom, (shown) => ({ loading: false, data: [...items, ...shown.data] }));
}

/** Opens a chat, or loads the open one again. */
export async function setChat(channel: string): Promise<void> {
  if (cells.get(chatChannelAtom).channel !== channel) {
    cells.set(chatChannelAtom, { channel });
    cells.set(chatAtom, nothingLoaded);
  }
  await refreshChat();
}

/** What a chat needs before a screen opens it anew: it starts from its newest page. */
export async function setChatInitial(channel: string): Promise<void> {
  if (cells.get(chatChannelAtom).channel !== channel) return;
  cells.set(chatChannelAtom, { channel });
  cells.set(chatAtom, nothingLoaded);
}

/** The messages of a channel have changed. */
export async function flushChatMessages(channel: string): Promise<void> {
  if (cells.get(chatChannelAtom).channel === channel) await setChat(channel);
}

/**
 * The messages of a chat as its window holds them, with the uploads where they will stand once they are
 * sent: one that has failed must not hide what is said after it.
 */
export function useAllMessages(channel: string): MessageWithBody[] {
  const open = useAtomValue(chatChannelAtom).channel;
  const { data } = useAtomValue(chatAtom);
  const uploads = useAtomValue(tempChatAtom).filter((item) => item.channel === channel);
  const shown = open === channel ? data : noMessages;
  return uploads.length ? [...shown, ...uploads].sort(byId) : shown;
}
