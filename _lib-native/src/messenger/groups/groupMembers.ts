import { useQuery } from "@tanstack/react-query";

import { longCachedConfig } from "../../query/queryClient";
import { databaseCallback } from "../database/databaseCallback";
import { onPhone } from "../database/databaseQueries";
import { newObjectId } from "../database/objectId";
import type { GroupMembership } from "../database/rows";
import { groupMemberOneQueryKey, groupMemberQueryKey } from "./flushGroups";

interface QueryContext {
  queryKey: readonly unknown[];
}

/** Who is in the group now; those who left keep their rows. */
export const groupMembersQueryFn = ({ queryKey: [, groupId] }: QueryContext): GroupMembership[] =>
  databaseCallback((database) =>
    database.find(
      "GroupMembership",
      { groupId: groupId as string, subscribe: "A" },
      { order: { memberId: "ascending" } },
    ),
  ) ?? [];

/** The membership, or a fresh record of neither owner nor admin that is not stored. */
export const queryGroupMemberOne = (
  groupId: string,
  memberId: string,
): GroupMembership | undefined =>
  databaseCallback(
    (database) =>
      database.first("GroupMembership", { groupId, memberId }) ?? {
        id: newObjectId(),
        groupId,
        memberId,
        createdTime: new Date(),
        lastModifiedTime: new Date(),
        subscribe: "",
      },
  );

/** Null where no database is open, as the query cache wants it. */
export const groupMemberOneQueryFn = ({
  queryKey: [, groupId, memberId],
}: QueryContext): GroupMembership | null =>
  queryGroupMemberOne(groupId as string, memberId as string) ?? null;

export const useGroupMembers = (groupId: string | undefined, enabled = true) =>
  useQuery({
    queryKey: [groupMemberQueryKey, groupId],
    queryFn: groupMembersQueryFn,
    ...longCachedConfig,
    ...onPhone,
    enabled,
  });

export const useGroupMemberOne = (
  groupId: string | undefined,
  memberId: string | undefined,
  enabled = true,
) =>
  useQuery({
    queryKey: [groupMemberOneQueryKey, groupId, memberId],
    queryFn: groupMemberOneQueryFn,
    ...longCachedConfig,
    ...onPhone,
    enabled,
  });
