import { delMessageInfo } from "../body/deletions";
import type { Publish } from "../connection/publish";
import { toObjectId } from "../database/objectId";
import { publishGroupMemberQueryRequest } from "../groups/groupQueries";
import type { GroupQueryResponse } from "../protocol/packets.generated";
import { takeApplicants } from "../requests/applicants";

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
    takeApplicants(group, applicantIds.filter(Boolean), publish);
    // Its id is remembered, or a late copy would ask again what the member has answered.
    delMessageInfo(toObjectId(clientId), publish);
  }
  void publishGroupMemberQueryRequest(publish, groupId);
}
