import { useEffect, useEffectEvent } from "react";

import { cells } from "../cells/cells";
import {
  getGroupConfigData,
  getGroupMemberQueryData,
  groupConfigDataAtom,
  groupConfigInitData,
  groupMemberQueryDataAtom,
  groupMemberQueryInitData,
  setGroupConfigData,
  setGroupMemberQueryData,
} from "../messenger/groups/groupCells";
import type {
  GroupConfigResponse,
  GroupQueryResponse,
} from "../messenger/protocol/packets.generated";

/** An event with the group that it is about. */
export type GroupEvent = GroupConfigResponse & { groupQueryResponse: GroupQueryResponse };

/**
 * Hands a screen each group event that it takes, once, and leaves the others to other screens. Events
 * may come faster than screens are drawn, so they are taken from the cell itself. `isLate` tells that
 * the event waited there before the screen opened.
 */
export function useGroupEvents(take: (event: GroupEvent, isLate: boolean) => (() => void) | void) {
  const offer = useEffectEvent((isLate: boolean) => {
    const event = getGroupConfigData();
    if (!event.groupQueryResponse) return;
    const act = take(event as GroupEvent, isLate);
    if (!act) return;
    setGroupConfigData(groupConfigInitData);
    act();
  });
  const clearMembers = useEffectEvent(() => {
    if (!getGroupMemberQueryData().hasNext) setGroupMemberQueryData(groupMemberQueryInitData);
  });

  useEffect(() => {
    offer(true);
    clearMembers();
    const stops = [
      cells.sub(groupConfigDataAtom, () => offer(false)),
      cells.sub(groupMemberQueryDataAtom, () => clearMembers()),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
}
