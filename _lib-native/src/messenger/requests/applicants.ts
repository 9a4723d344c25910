/*
 * Turns applicant ids into stored requests and asks for what the list still needs: the group for
 * each applicant, the person only where no roster row with a status exists.
 */
import type { Publish } from "../connection/publish";
import { publishGroupQueryRequest } from "../groups/groupQueries";
import type { GroupQueryResponse } from "../protocol/packets.generated";
import { queryRosterItemByRosterId } from "../rosters/rosterRows";
import { flushSubscriptionList } from "./flushSubscriptions";
import { saveOrUpdateGroupMemberSubscribeToRealm } from "./pendingRequests";
import { refreshRoster } from "./refreshRoster";

/** Notes who waits for the member's review. A request is listed once its group and person are known. */
export function takeApplicants(
  group: GroupQueryResponse,
  applicantIds: string[],
  publish: Publish,
): void {
  const { groupId } = group;
  for (const applicantId of applicantIds) {
    // The key joins both ids, as in `8001_3001`, so one person can wait at several groups. A
    // request still unanswered is not stored again.
    saveOrUpdateGroupMemberSubscribeToRealm(group, `${groupId}_${applicantId}`, "");
    void publishGroupQueryRequest(publish, 1, groupId);
    void flushSubscriptionList();
    if (!queryRosterItemByRosterId(applicantId)?.status) refreshRoster(applicantId, publish);
  }
}
