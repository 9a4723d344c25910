import { keepPreviousData, useQuery } from "@tanstack/react-query";

import { whenIdle } from "../../platform/whenIdle";
import { longCachedConfig } from "../../query/queryClient";
import { getNabriId } from "../connection/mqttData";
import { databaseCallback } from "../database/databaseCallback";
import { onPhone } from "../database/databaseQueries";
import { hasHistory } from "../database/hasHistory";
import type { Roster } from "../database/rows";
import type { Filter, Selection } from "../database/store";
import {
  allRostersQueryKey,
  friendGroupListQueryKey,
  myJoinGroupListQueryKey,
  newMessageCountQueryKey,
  queryRosterFilterListQueryKey,
  recommendRosterKey,
  rosterItemByRosterIdQueryKey,
  rosterItemQueryKey,
  rosterListQueryKey,
  rostersQueryKey,
} from "./rosterKeys";
import { queryRosterItemByRosterId } from "./rosterRows";

const SAME_SENDER = 5000;

/** While another text is looked for, the list stays as it is. */
const onPhoneBySearch = { ...onPhone, placeholderData: keepPreviousData } as const;

const findRosters = (filter: Filter<Roster>, order: Selection<Roster>["order"]): Roster[] =>
  databaseCallback((database) => database.find("Roster", filter, { order })) ?? [];

type TextField = "nick" | "nickName" | "subject" | "mobile";

/** One of the fields contains the text; without a text there is nothing to ask for. */
const containing = (search: string | undefined, ...fields: TextField[]): Filter<Roster> =>
  search ? { any: fields.map((field) => ({ [field]: { contains: search } })) } : {};

/**
 * The chat list: the pinned chats, then the others, the newest first by the server's clock. By the ids,
 * which begin with the senders', one fast phone would keep its chats on top.
 */
export const rosterListQueryFn = () =>
  findRosters(
    { lastMessageId: { not: null } },
    { top: "descending", lastMessageTime: "descending", lastMessageId: "descending" },
  );

export const useRosterList = () =>
  useQuery({ queryKey: [rosterListQueryKey], queryFn: rosterListQueryFn, ...onPhone });

/** Whether an empty chat list is one; it is asked anew with the list. */
export const useIsRosterListKnown = () =>
  useQuery({ queryKey: [rosterListQueryKey, "known"], queryFn: hasHistory, ...onPhone }).data;

export const useRosters = () =>
  useQuery({
    queryKey: [rostersQueryKey],
    queryFn: () => findRosters({ type: "P", status: "A" }, { nick: "ascending" }),
    ...onPhone,
  });

export const useAllRosters = () =>
  useQuery({
    queryKey: [allRostersQueryKey],
    queryFn: () => findRosters({ status: "A" }, { lastMessageTime: "descending" }),
    ...onPhone,
  });

export const useFriendGroupList = (search?: string) =>
  useQuery({
    queryKey: [friendGroupListQueryKey, search],
    queryFn: async () => {
      // Thousands of friends take a while to read: the page shows those it knows first.
      await new Promise<void>(whenIdle);
      return findRosters(
        {
          type: "P",
          status: "A",
          rosterId: { not: getNabriId() },
          ...containing(search, "mobile", "nick", "nickName"),
        },
        { rosterId: "descending" },
      );
    },
    ...onPhoneBySearch,
  });

export const useMyJoinGroupList = (search?: string) =>
  useQuery({
    queryKey: [myJoinGroupListQueryKey, search],
    queryFn: () =>
      findRosters(
        { type: "G", status: "A", ...containing(search, "nick", "nickName", "subject") },
        { rosterId: "descending" },
      ),
    ...onPhoneBySearch,
  });

export const useRosterFilterList = (search?: string) =>
  useQuery({
    queryKey: [queryRosterFilterListQueryKey, search],
    queryFn: () =>
      findRosters(
        { status: "A", ...containing(search, "nick", "nickName", "subject", "mobile") },
        { lastMessageTime: "descending" },
      ),
    ...onPhoneBySearch,
  });

interface QueryContext {
  queryKey: readonly unknown[];
}

/** The row with the id behind the key; null where there is none, as the query cache wants it. */
export const rosterItemQueryFn = ({ queryKey: [, id] }: QueryContext): Roster | null =>
  databaseCallback((database) => database.get("Roster", id as string)) ?? null;

export const rosterItemByRosterIdQueryFn = ({
  queryKey: [, rosterId, type],
}: QueryContext): Roster | null =>
  queryRosterItemByRosterId(rosterId as string, (type as string | undefined) ?? "P") ?? null;

export const newMessageCountFn = (): number =>
  databaseCallback((database) => database.sum("Roster", "newMessageCount")) ?? 0;

export const useRosterItem = (id: string | undefined, enabled = true) =>
  useQuery({
    queryKey: [rosterItemQueryKey, id],
    queryFn: rosterItemQueryFn,
    ...longCachedConfig,
    ...onPhone,
    enabled,
  });

export const useRosterItemByRosterId = (rosterId: string | undefined, type = "P", enabled = true) =>
  useQuery({
    queryKey: [rosterItemByRosterIdQueryKey, rosterId, type],
    queryFn: rosterItemByRosterIdQueryFn,
    ...onPhone,
    // Each row of a chat asks for its sender.
    staleTime: SAME_SENDER,
    enabled,
  });

export const useNewMessageCount = (enabled = true) =>
  useQuery({
    queryKey: [newMessageCountQueryKey],
    queryFn: newMessageCountFn,
    ...longCachedConfig,
    ...onPhone,
    enabled,
  });

export const useRecommendRoster = () => useQuery({ queryKey: [recommendRosterKey] });
