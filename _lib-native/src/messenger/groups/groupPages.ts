/*
 * Stores the pages of groups and group members that the server sends, and asks for the next page
 * until `hasNext` is false. Rows are written page by page, but the cells are set only with the
 * last one, so whoever follows them finds all rows in place. Pages meant for another device are
 * dropped first.
 */
import { GROUP_PER_QUERY } from "../../config/servers";
import { isForThisDevice } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import type { GroupMemberQueryResponses, GroupQueryResponses } from "../protocol/packets.generated";
import { flushSubscriptionList } from "../requests/flushSubscriptions";
import { refreshRoster } from "../requests/refreshRoster";
import {
  flushRosterItemByRosterId,
  flushRosterItems,
  flushRosterList,
} from "../rosters/flushRosters";
import { queryRosterItemByRosterId } from "../rosters/rosterRows";
import { flushGroupMemberOne, flushGroupMembers } from "./flushGroups";
import { setGroupMemberQueryData, setGroupQueryData } from "./groupCells";
import { publishGroupMemberQueryRequest, publishGroupQueryRequest } from "./groupQueries";
import { saveOrUpdateGroupMembersToRealm, saveOrUpdateGroupsToRealm } from "./groupRows";

export function receivedGroupQueryResponses(publish: Publish, page: GroupQueryResponses): void {
  if (!isForThisDevice(page)) return;
  saveOrUpdateGroupsToRealm(page.groupQueryResponse);
  for (const { groupId } of page.groupQueryResponse) void flushRosterItemByRosterId(groupId, "G");
  if (page.hasNext) {
    // The page's own last id and time are the place where the next one continues. Returning here
    // keeps the wider refreshes to one round after the last page.
    const { groupId, lastId, lastModifiedTime } = page;
    void publishGroupQueryRequest(publish, GROUP_PER_QUERY, groupId, lastId, lastModifiedTime);
    return;
  }
  void flushRosterList();
  // An open chat may have another name, or the member no place there any more.
  void flushRosterItems();
  // A request to join is listed only once the row of its group is stored.
  void flushSubscriptionList();
  setGroupQueryData(page);
}

export function receiveGroupMemberQueryResponse(
  publish: Publish,
  page: GroupMemberQueryResponses,
): void {
  if (!isForThisDevice(page)) return;
  saveOrUpdateGroupMembersToRealm(page.groupMemberQueryResponse);
  for (const { memberId } of page.groupMemberQueryResponse) {
    // A member without a roster row, or with one that has no status, is looked up through
    // `refreshRoster`.
    if (queryRosterItemByRosterId(memberId)?.status) {
      void flushGroupMemberOne(page.groupId, page.memberId);
    } else refreshRoster(memberId, publish);
  }
  if (page.hasNext) {
    void publishGroupMemberQueryRequest(publish, page.groupId, page.lastId, page.lastModifiedTime);
    return;
  }
  setGroupMemberQueryData(page);
  void flushGroupMembers(page.groupId);
  // Without a member id this covers every single lookup in the group.
  void flushGroupMemberOne(page.groupId);
}
