/*
 * Marks cached member queries as stale, so that those in use are read again.
 */
import { defaultQueryClient } from "../../query/queryClient";

export const groupMemberQueryKey = "groupMemberQueryKey";
export const groupMemberOneQueryKey = "groupMemberOneQueryKey";

/**
 * Keys match by their beginning: the first part alone reaches the queries of all groups, and a
 * group id after it narrows that to one group.
 */
const flush = (...queryKey: string[]) => defaultQueryClient.invalidateQueries({ queryKey });

export const flushGroupMembers = (groupId: string) => flush(groupMemberQueryKey, groupId);
/** Of one member, or of everybody who was looked up. */
export const flushGroupMemberOne = (groupId: string, memberId?: string) =>
  flush(groupMemberOneQueryKey, groupId, ...(memberId ? [memberId] : []));

export async function flushAllGroupQuery(): Promise<void> {
  await flush(groupMemberQueryKey);
  await flush(groupMemberOneQueryKey);
}
