import type { Roster } from "../../messenger/database/rows";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { PersonRow } from "../people/PersonRow";

interface RosterItemProps {
  item: Roster;
  hasCheckBox?: boolean;
  selected: Roster[];
  /** Takes the selection as it is after a tap. */
  callback: (selected: Roster[]) => void;
}

const isSame = (one: Roster) => (other: Roster) => other.rosterId === one.rosterId;

/** The selection with a chat added that was not in it, or left out that was. */
function toggledChat(selected: Roster[], chat: Roster): Roster[] {
  const others = selected.filter((each) => !isSame(chat)(each));
  return others.length < selected.length ? others : [...selected, chat];
}

/** A chat that can be chosen to receive something. */
export function RosterItem({ item, hasCheckBox, selected, callback }: RosterItemProps) {
  const title = getRosterTitle(item);
  return (
    <PersonRow
      title={title}
      name={title}
      avatar={item.avatar}
      ticked={hasCheckBox ? selected.some(isSame(item)) : undefined}
      onPress={hasCheckBox ? () => callback(toggledChat(selected, item)) : undefined}
    />
  );
}
