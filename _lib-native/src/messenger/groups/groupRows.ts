/*
 * Writes what the server reports about groups and their members into the member's database. Each
 * function hands its work to databaseCallback. The two savers walk a list inside one database
 * write and convert each response into a row, while the two updates change one column of a
 * membership, found by group and member id.
 */
import { eachReadable } from "../connection/eachReadable";
import { databaseCallback } from "../database/databaseCallback";
import {
  groupMemberQueryResponseToGroupMembersRealm,
  groupQueryResponseToRosterRealm,
} from "../database/rowConverters";
import type { GroupMemberQueryResponse, GroupQueryResponse } from "../protocol/packets.generated";
import { saveRoster } from "../rosters/saveRoster";

export function saveOrUpdateGroupsToRealm(groups: GroupQueryResponse[]): void {
  databaseCallback((database) =>
    database.write(() =>
      eachReadable(groups, (group) => saveRoster(database, groupQueryResponseToRosterRealm(group))),
    ),
  );
}

export function saveOrUpdateGroupMembersToRealm(members: GroupMemberQueryResponse[]): void {
  databaseCallback((database) =>
    database.write(() =>
      eachReadable(members, (member) =>
        database.upsert("GroupMembership", groupMemberQueryResponseToGroupMembersRealm(member)),
      ),
    ),
  );
}

/** Somebody is no longer in the group; the row stays. */
export function deleteRealmGroupMember(groupId: string, memberId: string): void {
  databaseCallback((database) =>
    database.update("GroupMembership", { groupId, memberId }, { subscribe: "N" }),
  );
}

export function updateRealmGroupMemberNick(
  groupId: string,
  memberId: string,
  groupNick: string | undefined,
): void {
  // Without a nick, null is written, which clears the one stored before.
  databaseCallback((database) =>
    database.update("GroupMembership", { groupId, memberId }, { groupNick: groupNick ?? null }),
  );
}
