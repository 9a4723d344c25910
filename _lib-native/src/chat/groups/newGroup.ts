import type { Roster } from "../../messenger/database/rows";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";

/** With whoever founds it. */
export const maxGroupMemberLimit = 100;

function nameOf(chatId: string | undefined): string {
  const person = queryRosterItemByRosterId(chatId);
  return person?.nick || person?.mobile || "";
}

/** A new group is called after its first two members. */
export function createGroupTitle(members: string[]): string {
  const [first, second] = members;
  return `${nameOf(first)},${nameOf(second)}${members.length > 2 ? "..." : ""}`;
}

/** The friends whom a text names in full, by nickname, by what the member calls them, or by number. */
export function findFriends(friends: Roster[], search: string): Roster[] {
  const text = search.trim().toLowerCase();
  if (!text) return [];
  return friends.filter(
    ({ nick = "", remark, nickName = "", mobile }) =>
      nick.toLowerCase() === text || (remark || nickName).toLowerCase() === text || mobile === text,
  );
}
