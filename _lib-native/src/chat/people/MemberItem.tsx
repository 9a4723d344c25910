/*
 * Draws one member of a group as a list row and, where the row can be pressed, reports the
 * selection as it would be after that press. The row keeps no selection of its own: the ticked ids
 * come from the parent, a tap makes a new array from them, and the tick changes once the parent
 * hands that array back. The picture comes from a roster lookup by the member's id, while the
 * nickname and the admin mark come from the membership.
 */
import { StyleSheet, View } from "react-native";
import { Icon, List, useTheme, type MD3Theme } from "react-native-paper";

import { ChoiceMark } from "../../components/ChoiceMark";
import { RosterPicture } from "../../components/RosterPicture";
import { message } from "../../i18n/texts";
import type { GroupMembership, Roster } from "../../messenger/database/rows";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { getRosterQueryTitle, getRosterTitle } from "../../messenger/rosters/rosterTitle";

const SIZE = 54;

interface MemberItemProps {
  item: GroupMembership;
  group?: Roster;
  hasCheckBox?: boolean;
  /** Chat ids of the people who are ticked. */
  selected?: string[];
  forbiddenClick?: boolean;
  /** Takes the selection as it is after a tap. */
  callback?: (selected: string[]) => void;
}

/** The selection with somebody added who was not in it, or left out who was. */
export const toggled = (selected: string[], id: string): string[] =>
  selected.includes(id) ? selected.filter((each) => each !== id) : [...selected, id];

/** Somebody who belongs to a group. */
export function MemberItem(props: MemberItemProps) {
  // Without `selected` nobody is ticked, and a tap on member "7" reports ["7"].
  const { item, group, hasCheckBox, selected = [], forbiddenClick, callback } = props;
  const { memberId, groupNick, isAdmin, isOwner } = item;
  const { colors } = useTheme<MD3Theme>();
  const person = useRosterItemByRosterId(memberId).data;
  // Either the membership's own flag or the group's ownerId makes somebody the owner; without
  // `group` the mark stays away even if the flag is set.
  const ownsGroup = !!group && (!!isOwner || memberId === group.ownerId);
  // With `||` an empty nickname falls through to the roster's title, and an empty or missing title
  // to the fixed text.
  const title = groupNick || getRosterQueryTitle(person) || message("/6RpC6");
  const isTicked = selected.includes(memberId);

  return (
    <List.Item
      title={title}
      titleNumberOfLines={1}
      style={styles.row}
      accessibilityRole={hasCheckBox ? "checkbox" : forbiddenClick ? undefined : "button"}
      accessibilityState={hasCheckBox ? { checked: isTicked } : undefined}
      aria-checked={hasCheckBox ? isTicked : undefined}
      accessibilityLabel={hasCheckBox ? title : undefined}
      onPress={forbiddenClick ? undefined : () => callback?.(toggled(selected, memberId))}
      left={() =>
        person && (
          <View style={styles.left} aria-hidden>
            {hasCheckBox && <ChoiceMark box checked={isTicked} />}
            <RosterPicture size={SIZE} avatar={person.avatar} name={getRosterTitle(person)} />
          </View>
        )
      }
      right={() => (
        <View style={styles.marks}>
          {isAdmin && <Icon source="account" size={24} color={colors.primary} />}
          {ownsGroup && <Icon source="account-plus" size={24} color={colors.primary} />}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingLeft: 16, paddingRight: 16 },
  left: { flexDirection: "row", alignItems: "center", gap: 8 },
  marks: { flexDirection: "row", alignItems: "center", gap: 4 },
});
