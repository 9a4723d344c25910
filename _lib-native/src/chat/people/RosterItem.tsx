import type { Roster } from "../../messenger/database/rows";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { toggled } from "./MemberItem";
import { PersonRow } from "./PersonRow";

interface RosterItemProps {
  item: Roster;
  hasCheckBox?: boolean;
  /** Chat ids of the people who are ticked. */
  selected: string[];
  /** Takes the selection as it is after a tap. */
  callback: (selected: string[]) => void;
}

/** A friend who can be ticked. */
export function RosterItem({ item, hasCheckBox, selected, callback }: RosterItemProps) {
  const { rosterId, avatar } = item;
  const title = getRosterTitle(item);
  return (
    <PersonRow
      title={title}
      name={title}
      avatar={avatar}
      ticked={hasCheckBox ? selected.includes(rosterId) : undefined}
      onPress={hasCheckBox ? () => callback(toggled(selected, rosterId)) : undefined}
    />
  );
}
