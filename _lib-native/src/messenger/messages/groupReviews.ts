import type { Publish } from "../connection/publish";
import { publishGroupMemberQueryRequest, publishGroupQueryRequest } from "../groups/groupQueries";
import type { GroupQueryResponse } from "../protocol/packets.generated";
import { flushSubscriptionList } from "../requests/flushSubscriptions";
import { saveOrUpdateGroupMemberSubscribeToRealm } from "../requests/pendingRequests";
import { refreshRoster } from "../requests/refreshRoster";
import { queryRosterItemByRosterId } from "../rosters/rosterRows";
import { delRemoteMessage } from "./messageStorage";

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
    delRemoteMessage(clientId, publish);
  }
  void publishGroupMemberQueryRequest(publish, groupId);
}
