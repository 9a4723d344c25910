import { useRosterList } from "../../messenger/rosters/rosterQueries";

/** So many chats a member may have before nobody can be added. */
export const ROSTER_MAX_USERS = 5000;

export const useIsFull = () => (useRosterList().data?.length ?? 0) >= ROSTER_MAX_USERS;
