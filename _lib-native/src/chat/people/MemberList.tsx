import type { GroupMembership, Roster } from "../../messenger/database/rows";
import { MemberItem } from "./MemberItem";
import { PeopleList } from "./PeopleList";
import { RosterItem } from "./RosterItem";

interface Selection {
  /** Chat ids of the people who are ticked. */
  selected: string[];
  callback: (selected: string[]) => void;
}

/** A variant for each type, by which they are told apart. */
type Each<Type, More> = Type extends string ? { type: Type } & More : never;

type MemberListProps = Selection &
  (
    | Each<"viewGroupMember" | "removeGroupMember", { members?: GroupMembership[]; group?: Roster }>
    | Each<"createGroup" | "addGroupMember", { members?: Roster[] }>
  );

/** Members of a group, or friends who may become some. */
export function MemberList(props: MemberListProps) {
  const { selected, callback } = props;
  if (!props.members?.length) return null;
  if (props.type === "createGroup" || props.type === "addGroupMember") {
    return (
      <PeopleList
        people={props.members}
        row={(friend) => (
          <RosterItem item={friend} hasCheckBox selected={selected} callback={callback} />
        )}
      />
    );
  }
  const { type, members, group } = props;
  return (
    <PeopleList
      people={members}
      row={(member) => (
        <MemberItem
          item={member}
          group={group}
          hasCheckBox={type === "removeGroupMember"}
          forbiddenClick={type === "viewGroupMember"}
          selected={selected}
          callback={callback}
        />
      )}
    />
  );
}
