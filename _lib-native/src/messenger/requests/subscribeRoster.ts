import { delMessageInfo } from "../body/deletions";
import type { Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { toObjectId } from "../database/objectId";
import { memberMessageResponseToSubscriptionRealm } from "../database/rowConverters";
import { flushSubscriptionList } from "./flushSubscriptions";
import { savePendingRequest } from "./pendingRequests";

/** Takes in a friend request that came as a notice, and has the server forget the notice. */
export function subscribeRoster(
  applicantId: string,
  clientId: string,
  leaveMessage: string | number | undefined,
  publish: Publish,
): void {
  databaseCallback((database) => {
    const request = memberMessageResponseToSubscriptionRealm(applicantId, leaveMessage);
    if (savePendingRequest(database, request)) void flushSubscriptionList();
    delMessageInfo(toObjectId(clientId), publish);
  });
}
