import { useAtomValue } from "jotai";
import { useEffect } from "react";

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
const noUploads: MessageWithBody[] = [];

export const chatChannelAtom = memberCell<ChatWindow>({});
export const chatAtom = memberCell(nothingLoaded);
/** Outgoing pictures, videos and recordings that are still uploading and not stored yet. */
export const tempChatAtom = memberCell(noUploads);

const stored = (channel: string | undefined): Filter<Message> => ({
  channel,
  deleted: { not: true },
});

const newestPage = (filter: Filter<Message>) =>
  databaseCallback((database) =>
    database
      .find(MessageSchema.name, filter, { order: { id: "descending" }, limit: PAGE_SIZE })
      .reverse(),
  );

/** Loads the window again: its newest page, or everything from its first message on. */
export async function refreshChat(): Promise<void> {
  const { channel, firstId } = cells.get(chatChannelAtom);
  const rows = firstId
    ? databaseCallback((database) =>
        database.find(
          MessageSchema.name,
          { ...stored(channel), id: { from: firstId } },
          { order: { id: "ascending" } },
        ),
      )
    : newestPage(stored(channel));
  if (!rows) return;
  cells.set(chatChannelAtom, { channel, firstId: rows[0]?.id });
  cells.set(chatAtom, { loading: false, data: convertDbMessageWithBody(rows) });
}

/** Puts the page before the first message in front of the window. */
export async function fetchPreviousChat(): Promise<void> {
  const { channel, firstId } = cells.get(chatChannelAtom);
  if (!firstId) return;
  const rows = newestPage({ ...stored(channel), id: { before: firstId } });
  if (!rows?.length) return;
  cells.set(chatChannelAtom, { channel, firstId: rows[0]!.id });
  cells.set(chatAtom, (shown) => ({
    loading: false,
    data: [...convertDbMessageWithBody(rows), ...shown.data],
  }));
}

/** Opens a chat, or loads the open one again. */
export async function setChat(channel: string): Promise<void> {
  if (cells.get(chatChannelAtom).channel !== channel) {
    cells.set(chatChannelAtom, { channel });
    cells.set(chatAtom, nothingLoaded);
    cells.set(tempChatAtom, noUploads);
  }
  await refreshChat();
}

/** What a chat needs before a screen opens it anew: it starts from its newest page. */
export async function setChatInitial(channel: string): Promise<void> {
  if (cells.get(chatChannelAtom).channel === channel) {
    cells.set(chatChannelAtom, { channel });
    cells.set(chatAtom, nothingLoaded);
  } else {
    cells.set(tempChatAtom, noUploads);
  }
}

/** The messages of a channel have changed. */
export async function flushChatMessages(channel: string): Promise<void> {
  if (cells.get(chatChannelAtom).channel === channel) await setChat(channel);
}

/** The messages of a chat as its window holds them, with the uploads under way at the end. */
export function useAllMessages(channel: string): MessageWithBody[] {
  const open = useAtomValue(chatChannelAtom).channel;
  const { data } = useAtomValue(chatAtom);
  const uploads = useAtomValue(tempChatAtom).filter((item) => item.channel === channel);
  const isOpen = open === channel;

  useEffect(() => {
    if (!isOpen) void setChatInitial(channel);
  }, [isOpen, channel]);

  const shown = isOpen ? data : noUploads;
  return uploads.length ? [...shown, ...uploads] : shown;
}
