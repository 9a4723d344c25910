import { databaseCallback } from "../database/databaseCallback";
import { newObjectId } from "../database/objectId";
import type { Roster } from "../database/rows";
import type { Changes } from "../database/store";
import { flushSubscriptionList } from "../requests/flushSubscriptions";
import type { MemberRecord } from "./memberRequests";
import { saveRoster, updatePerson } from "./saveRoster";

/**
 * The roster row of a person or group, or a fresh record without `status` that is not stored; nothing
 * without an id or a database.
 */
export function queryRosterItemByRosterId(
  rosterId: string | undefined,
  type = "P",
): Roster | undefined {
  if (!rosterId) return undefined;
  return databaseCallback(
    (database) =>
      database.first("Roster", { rosterId, type }) ?? {
        id: newObjectId(),
        rosterId,
        type,
        createdTime: new Date(),
        lastModifiedTime: new Date(),
        newMessageCount: 0,
      },
  );
}

export const queryRosterByMobile = (mobile: string): Roster | undefined =>
  databaseCallback((database) => database.first("Roster", { mobile }));

export const existRosterByMobile = (mobile: string): boolean =>
  databaseCallback((database) => database.exists("Roster", { mobile, status: "A" })) ?? false;

export const mapperNewRoster = (member: MemberRecord): Changes<Roster> => ({
  id: member.id,
  rosterId: member.rosterId,
  type: member.type,
  status: member.status,
  createdTime: member.createdTime,
  lastModifiedTime: member.lastModifiedTime,
  mobile: member.mobile,
  nick: member.nick,
  avatar: member.avatar,
  nickName: member.nickName,
  top: member.top,
});

/** Writes the person row of a member as a server describes the member. */
export function saveOrUpdateRosterInfo(member: MemberRecord): void {
  databaseCallback((database) =>
    database.write(() => {
      if (updatePerson(database, member)) return;
      try {
        saveRoster(database, mapperNewRoster(member));
        // A request is listed only once the row of its person is stored.
        void flushSubscriptionList();
      } catch {
        // A record that the database refuses is no member to talk to.
      }
    }),
  );
}
