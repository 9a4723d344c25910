import { useEffect, useEffectEvent } from "react";

import { cells } from "../cells/cells";
import {
  getGroupConfigData,
  getGroupMemberQueryData,
  groupConfigDataAtom,
  groupConfigInitData,
  groupMemberQueryDataAtom,
  setGroupConfigData,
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

  useEffect(() => {
    offer(true);
    return cells.sub(groupConfigDataAtom, () => offer(false));
  }, []);
}

/** Tells when all members of a group have arrived anew. */
export function useMemberQueryEnd(groupId: string, end: () => void): void {
  const tell = useEffectEvent(end);

  useEffect(
    () =>
      cells.sub(groupMemberQueryDataAtom, () => {
        const { hasNext, groupId: asked } = getGroupMemberQueryData();
        if (!hasNext && asked === groupId) tell();
      }),
    [groupId],
  );
}
