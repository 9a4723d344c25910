/*
 * Draws the given chats as rows with a checkbox and passes each changed selection to callback; the
 * selection itself belongs to the caller.
 */
import type { Roster } from "../../messenger/database/rows";
import { PeopleList } from "../people/PeopleList";
import { RosterItem } from "./RosterItem";

interface RosterListProps {
  members?: Roster[];
  selected: Roster[];
  callback: (selected: Roster[]) => void;
}

/** Chats to choose from, any number of them. */
export function RosterList({ members, selected, callback }: RosterListProps) {
  // Chats that have not arrived and an empty list look alike: nothing is drawn.
  if (!members?.length) return null;
  return (
    <PeopleList
      people={members}
      row={(item) => <RosterItem item={item} hasCheckBox selected={selected} callback={callback} />}
    />
  );
}
