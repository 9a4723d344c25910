import { databaseCallback } from "../database/databaseCallback";
import { groupAuthMemberResponseToSubscriptionRealm } from "../database/rowConverters";
import type { Subscription } from "../database/rows";
import type { Store } from "../database/store";
import type { GroupQueryResponse } from "../protocol/packets.generated";

/** Stores a request unless the same one still waits for an answer; tells whether it was stored. */
export function savePendingRequest(database: Store, request: Subscription): boolean {
  return database.write(() => {
    if (database.exists("Subscription", { rosterId: request.rosterId, result: null })) return false;
    database.upsert("Subscription", request);
    return true;
  });
}

/** Somebody asks to join a group that the member reviews. */
export function saveOrUpdateGroupMemberSubscribeToRealm(
  group: GroupQueryResponse,
  rosterId: string,
  leaveMessage: string,
): void {
  databaseCallback((database) =>
    savePendingRequest(
      database,
      groupAuthMemberResponseToSubscriptionRealm(group, rosterId, leaveMessage),
    ),
  );
}
