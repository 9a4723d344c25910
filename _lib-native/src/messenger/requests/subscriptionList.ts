import { useQuery } from "@tanstack/react-query";

import { publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { onPhone } from "../database/databaseQueries";
import type { Roster, Subscription } from "../database/rows";
import { subscriptionQueryKey } from "./flushSubscriptions";
import { isUnknownToServer, refreshRoster } from "./refreshRoster";

/** A request as the screens list it. */
export interface SubscriptionItem {
  id: string;
  createdTime: string;
  /** Chat id of the applicant, or of the group. */
  rosterId: string;
  type: string;
  result?: string;
  leaveMessage?: string;
  nikeName?: string;
  avatar?: string;
  /** Who wants to join the group. */
  groupMemberId?: string;
}

const dateToString = (date: Date) => date.toISOString();

/** The requests without an answer, newest first. */
export const useSubscriptionList = () =>
  useQuery({
    queryKey: [subscriptionQueryKey],
    queryFn: () =>
      databaseCallback((database) =>
        database.find("Subscription", { result: null }, { order: { createdTime: "descending" } }),
      ) ?? [],
    ...onPhone,
    // Equal rows count as news too: the people behind them may have become known.
    structuralSharing: false,
  });

export function subscribeFromListSubscribe(
  request: Subscription,
  roster: Roster,
  groupMemberId: string | undefined,
): SubscriptionItem {
  const isGroup = request.type === "G";
  return {
    id: request.id,
    createdTime: dateToString(request.createdTime),
    rosterId: isGroup ? roster.rosterId : request.rosterId,
    type: request.type,
    result: request.result,
    leaveMessage: request.leaveMessage,
    nikeName: isGroup ? roster.subject : roster.mobile,
    avatar: roster.avatar,
    groupMemberId,
  };
}

/** The requests with whom they are from; one whose person or group is unknown waits for the server. */
export function getSubscriptionList(requests: Subscription[] | undefined): SubscriptionItem[] {
  return (
    databaseCallback((database) =>
      (requests ?? []).flatMap((request) => {
        const [first = "", second] = request.rosterId.split("_");
        const isGroup = request.type === "G";
        const wanted = isGroup ? first : request.rosterId;
        const roster = database.first("Roster", { rosterId: wanted });
        if (roster) {
          return [subscribeFromListSubscribe(request, roster, isGroup ? second : undefined)];
        }
        if (!isUnknownToServer(wanted)) refreshRoster(wanted, publish);
        return [];
      }),
    ) ?? []
  );
}
