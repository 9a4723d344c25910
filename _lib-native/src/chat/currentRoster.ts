import type { Roster } from "../messenger/database/rows";
import { queryRosterItemByRosterId } from "../messenger/rosters/rosterRows";

/**
 * The chat's row as it is now. A person may have been black-listed, or have become a friend, since the
 * chat was opened, and what is sent must go by that.
 */
export const currentRoster = (roster: Roster | undefined): Roster | undefined =>
  roster && queryRosterItemByRosterId(roster.rosterId, roster.type);
