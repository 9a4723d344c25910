import { getChannelName } from "../body/channelName";
import { MESSAGE_CATE_S } from "../body/kinds";
import { getNabriId } from "../connection/mqttData";
import { newObjectId } from "../database/objectId";
import type { Roster } from "../database/rows";
import type { Changes, Store } from "../database/store";
import { showNews } from "../messages/showNews";
import { flushRosterItem } from "./flushRosters";

/** What the messages that came before their roster row say about it. */
function fromStoredMessages(database: Store, { rosterId, type, lastMessageTime }: Roster) {
  const messages = { channel: getChannelName(rosterId, type), deleted: { not: true } };
  const fromOthers = { ...messages, fromId: { not: getNabriId() } };
  // Notices of the system channel ask for no attention.
  const unseen =
    type === "S" ? { ...fromOthers, contentType: { not: MESSAGE_CATE_S } } : fromOthers;

  const [newest] = database.find("Message", type === "S" ? unseen : messages, {
    order: { createdTime: "descending", id: "descending" },
    limit: 1,
  });
  const isNews = newest && (!lastMessageTime || newest.createdTime >= lastMessageTime);
  return {
    newMessageCount: database.count("Message", unseen),
    ...(isNews && {
      lastMessageId: newest.id,
      lastMessageTime: newest.createdTime,
      lastMessage: newest.body,
    }),
  };
}

type Person = Pick<Roster, "rosterId"> &
  Partial<Pick<Roster, "avatar" | "mobile" | "status" | "nick" | "nickName" | "top">>;

/** Writes what a server says of a person whose row is there; false where there is none. */
export function updatePerson(database: Store, person: Person): boolean {
  const { rosterId, avatar, mobile, status, nick, nickName, top } = person;
  const changed = database.update(
    "Roster",
    { rosterId, type: "P" },
    {
      avatar: avatar ?? null,
      mobile: mobile ?? null,
      status: status ?? null,
      nick: nick ?? null,
      nickName: nickName ?? null,
      top: top === true,
    },
  );
  return changed > 0;
}

/**
 * Writes a roster row with the columns that are given. A new one takes over the last message and the
 * unread count of its chat, which may have begun before anyone knew whose it is.
 */
export function saveRoster(database: Store, row: Changes<Roster>): void {
  const id = row.id ?? newObjectId();
  database.write(() => {
    const isNew = !database.exists("Roster", { id });
    database.upsert("Roster", { ...row, id });
    const stored = isNew && database.get("Roster", id);
    if (!stored) return;
    // A chat may have been opened, by a link or before the phone's data was lost, that waits for it.
    void flushRosterItem(id);
    const news = fromStoredMessages(database, stored);
    database.update("Roster", { id }, news);
    if (news.newMessageCount) showNews([], true);
  });
}
