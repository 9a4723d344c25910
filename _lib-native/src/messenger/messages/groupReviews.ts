import { delMessageInfo } from "../body/deletions";
import type { Publish } from "../connection/publish";
import { toObjectId } from "../database/objectId";
import { publishGroupMemberQueryRequest, publishGroupQueryRequest } from "../groups/groupQueries";
import type { GroupQueryResponse } from "../protocol/packets.generated";
import { flushSubscriptionList } from "../requests/flushSubscriptions";
import { saveOrUpdateGroupMemberSubscribeToRealm } from "../requests/pendingRequests";
import { refreshRoster } from "../requests/refreshRoster";
import { queryRosterItemByRosterId } from "../rosters/rosterRows";

/** Takes in a notice about people who want to join a group that the member reviews. */
export function saveOrUpdateGroupMemberSubscribe(
  clientId: string,
  publish: Publish,
  authResult: string | undefined,
  applicantIds: string[],
  group: GroupQueryResponse,
  groupId: string,
): void {
  if (authResult === "pending_review") {
    for (const applicantId of applicantIds.filter(Boolean)) {
      saveOrUpdateGroupMemberSubscribeToRealm(group, `${groupId}_${applicantId}`, "");
      void publishGroupQueryRequest(publish, 1, groupId);
      void flushSubscriptionList();
      if (!queryRosterItemByRosterId(applicantId)?.status) refreshRoster(applicantId, publish);
    }
    // Its id is remembered, or a late copy would ask again what the member has answered.
    delMessageInfo(toObjectId(clientId), publish);
  }
  void publishGroupMemberQueryRequest(publish, groupId);
}
