import { useEffect } from "react";

import { useConnections } from "../messenger/connection/connections";
import { publish } from "../messenger/connection/publish";
import { refreshRoster } from "../messenger/requests/refreshRoster";
import { useRosterItemByRosterId } from "../messenger/rosters/rosterQueries";

/**
 * A person or group of the chat book. Whoever is not in it comes as an empty record, never as none, and
 * the server is asked.
 */
export function useRefreshedRoster(id: string | undefined, type = "P") {
  const { data: roster, isSuccess } = useRosterItemByRosterId(id, type, !!id);
  const connections = useConnections();
  const isUnknown = isSuccess && !roster?.status;

  useEffect(() => {
    if (isUnknown) refreshRoster(id, publish);
  }, [id, isUnknown, connections]);
  return roster;
}
