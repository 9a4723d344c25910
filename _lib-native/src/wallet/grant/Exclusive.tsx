/*
 * Shows the members of a group in a bottom sheet and hands the id of the pressed one to the
 * caller. The member who is looking is left out, so a packet can't be meant for its own sender.
 * The sheet does not close itself after a choice; the caller does that through `visible`.
 */
import { useWindowDimensions } from "react-native";

import { MemberItem } from "../../chat/people/MemberItem";
import { BottomSheet } from "../../dialogs/BottomSheet";
import { useNabriId } from "../../messenger/connection/mqttData";
import type { GroupMembership } from "../../messenger/database/rows";

interface ExclusiveProps {
  visible: boolean;
  onDismiss: () => void;
  groupMembers: GroupMembership[];
  selected: (memberId: string) => void;
}

/** Where one member of the group is chosen. */
export function Exclusive({ visible, onDismiss, groupMembers, selected }: ExclusiveProps) {
  // Follows the window, so the sheet changes with a rotation: a window 800 high gives a sheet of
  // 664.
  const { height } = useWindowDimensions();
  const ownId = useNabriId();

  // A row reports its choice as a list, of which only the first id is used; an empty list selects
  // nobody.
  return (
    <BottomSheet visible={visible} height={height * 0.83} onDismiss={onDismiss}>
      {groupMembers
        .filter(({ memberId }) => memberId !== ownId)
        .map((member) => (
          <MemberItem
            key={member.id}
            item={member}
            callback={([memberId]) => memberId && selected(memberId)}
          />
        ))}
    </BottomSheet>
  );
}
