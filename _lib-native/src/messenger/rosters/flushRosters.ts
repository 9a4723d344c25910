/*
 * Marks cached roster queries as stale, so that mounted screens read the database again. Nothing
 * is written here: callers change the rows first and flush afterwards.
 */
import { defaultQueryClient } from "../../query/queryClient";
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

/**
 * Keys match by their beginning: [rosterItemQueryKey] reaches the items of all ids,
 * [rosterItemQueryKey, id] a single one.
 */
const flush = (...queryKey: unknown[]) => defaultQueryClient.invalidateQueries({ queryKey });

async function flushEach(...keys: string[]): Promise<void> {
  // Each key waits until the active queries of the one before have been fetched again.
  for (const key of keys) await flush(key);
}

export const flushRosterList = () =>
  flushEach(rosterListQueryKey, allRostersQueryKey, myJoinGroupListQueryKey);
export const flushRosters = () => flush(rostersQueryKey);
export const flushAllRosters = () => flush(allRostersQueryKey);
export const flushRosterItem = (id: string) => flush(rosterItemQueryKey, id);
export const flushRosterItems = () => flush(rosterItemQueryKey);
/**
 * The key has the same order and the same default type as in useRosterItemByRosterId; with another
 * type the cached item would not match.
 */
export const flushRosterItemByRosterId = (rosterId: string, type = "P") =>
  flush(rosterItemByRosterIdQueryKey, rosterId, type);
/**
 * Without a search text this reaches the list of every search.
 */
export const flushFriendGroupList = () => flush(friendGroupListQueryKey);
export const flushFriendGroupListQuery = (search: string) => flush(friendGroupListQueryKey, search);
export const flushmyJoinGroupList = () => flush(myJoinGroupListQueryKey);
export const flushmyJoinGroupListQuery = (search: string) => flush(myJoinGroupListQueryKey, search);
export const flushRosterFilterListQuery = (search: string) =>
  flush(queryRosterFilterListQueryKey, search);
export const flushNewMessageCount = () => flush(newMessageCountQueryKey);
export const flushRecommendRoster = () => flush(recommendRosterKey);

/** Everything that a logout must empty on the screens. */
export const flushAllRosterQuery = () =>
  flushEach(
    friendGroupListQueryKey,
    rosterListQueryKey,
    rostersQueryKey,
    rosterItemQueryKey,
    rosterItemByRosterIdQueryKey,
    newMessageCountQueryKey,
    recommendRosterKey,
    allRostersQueryKey,
    myJoinGroupListQueryKey,
  );
