import dayjs from "dayjs";

import { getChannelName } from "../body/channelName";
import { MESSAGE_CATE_S } from "../body/kinds";
import { getNabriId } from "../connection/mqttData";
import type { Message, Roster } from "../database/rows";
import type { Changes, Store } from "../database/store";
import type { MemberMessageResponse } from "../protocol/packets.generated";

/** A message as the server sent it, with the row that it becomes. */
export interface ReceivedMessage {
  message: MemberMessageResponse;
  row: Message;
}

export type RostersByChannel = Map<string, Roster[]>;

const SYSTEM_SENDER = "-1";
const MONTHS_OF_SYSTEM_MESSAGES = 3;

/** What a new message changes in the chat list. */
function newsOf({ message, row }: ReceivedMessage, roster: Roster): Changes<Roster> {
  const isSystemChannel = message.channelType === "S";
  const isOwn = message.fromId === getNabriId();
  const isForReading = isSystemChannel ? !isOwn && row.contentType !== MESSAGE_CATE_S : true;
  const isOlder = roster.lastMessageTime && row.createdTime < roster.lastMessageTime;
  return {
    ...(!isOwn && isForReading && { newMessageCount: (roster.newMessageCount || 0) + 1 }),
    ...(!isOlder && { lastMessageId: row.id, lastMessageTime: row.createdTime }),
    ...(!isOlder && isForReading && { lastMessage: row.body }),
  };
}

const unique = (texts: string[]) => [...new Set(texts)];

/** One query for the chats of a whole batch. */
function rostersOf(database: Store, received: ReceivedMessage[]): RostersByChannel {
  const rosterIds = unique(received.map(({ message }) => message.channelId));
  const rosters: RostersByChannel = new Map();
  for (const roster of database.find("Roster", { rosterId: { in: rosterIds } })) {
    const channel = getChannelName(roster.rosterId, roster.type);
    rosters.set(channel, [...(rosters.get(channel) ?? []), roster]);
  }
  return rosters;
}

/**
 * Stores a batch in one transaction. Messages that were delivered before, that the member has
 * deleted, and old ones of the system are left out.
 */
export function storeMessages(
  database: Store,
  received: ReceivedMessage[],
): { rosters: RostersByChannel; hasNews: boolean } {
  const ids = received.map(({ row }) => row.id);
  const oldest = dayjs().subtract(MONTHS_OF_SYSTEM_MESSAGES, "month").toDate();

  return database.write(() => {
    const known = new Set([
      ...database.find("Message", { id: { in: ids }, serverId: { not: null } }).map(({ id }) => id),
      ...database.find("Deletion", { id: { in: ids } }).map(({ id }) => id),
    ]);
    const rosters = rostersOf(database, received);
    const changed = new Map<Roster, Changes<Roster>>();

    for (const one of received) {
      const { message, row } = one;
      if (message.fromId === SYSTEM_SENDER && row.createdTime < oldest) continue;
      if (known.has(row.id)) continue;
      known.add(row.id);
      database.upsert("Message", row);
      if (row.deleted) continue;
      for (const roster of rosters.get(row.channel) ?? []) {
        const news = newsOf(one, roster);
        Object.assign(roster, news);
        changed.set(roster, { ...changed.get(roster), ...news });
      }
    }
    for (const [{ id }, news] of changed) database.update("Roster", { id }, news);
    return { rosters, hasNews: changed.size > 0 };
  });
}
