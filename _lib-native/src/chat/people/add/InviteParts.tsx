/*
 * Holds the controls that the invitation lists share: a pair for the whole list and a row for one
 * person. They keep no state of their own but show what the invitations object says and pass
 * presses back to it. Sending waits for an open database, whereas ticking does not depend on it.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../../components/Button";
import { ChoiceMark } from "../../../components/ChoiceMark";
import { message } from "../../../i18n/texts";
import { useRealm } from "../../../messenger/database/realmHolder";
import type { Invitations } from "./useInvitations";

/** Before the database is open friends look like strangers, and nobody may be invited. */
const useMayInvite = () => {
  // Taken through a hook, so that the buttons can come alive when the realm arrives while the list
  // is already showing.
  const { realm } = useRealm();
  return !!realm && !realm.isClosed;
};

/**
 * None of these three members takes a row, so the invitations of a list with any row type fit
 * here, and the whole object can be spread into the props.
 */
type Selection = Pick<Invitations<unknown>, "all" | "toggleAll" | "inviteSelected">;

/** Ticks everybody, and invites whoever is ticked. */
export function InviteSelected({ all, toggleAll, inviteSelected }: Selection) {
  // Blocks only the button that sends; the box for everybody stays usable, so people can be ticked
  // beforehand.
  const mayInvite = useMayInvite();
  return (
    <View style={styles.selected}>
      <Button compact disabled={!mayInvite} onPress={() => void inviteSelected()}>
        {message("HPec8j")}
      </Button>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={message("EXuX9l")}
        accessibilityState={{ checked: all === "indeterminate" ? "mixed" : all === "checked" }}
        aria-checked={all === "indeterminate" ? "mixed" : all === "checked"}
        style={styles.all}
        onPress={toggleAll}
      >
        <Text variant="labelLarge">{message("EXuX9l")}</Text>
        <ChoiceMark box checked={all === "indeterminate" ? "mixed" : all === "checked"} />
      </Pressable>
    </View>
  );
}

interface InviteRowProps<Row> {
  row: Row;
  title: string;
  description?: string;
  /**
   * The object from useInvitations. It finds a row by its key, so a copy of the row with the same
   * key works as well.
   */
  invitations: Invitations<Row>;
  /** Whether somebody who is invited can still be ticked. */
  staysOpen?: boolean;
}

/** Somebody who can be ticked and invited; a tap on the row itself does nothing. */
export function InviteRow<Row>(props: InviteRowProps<Row>) {
  // By default an invited person's box is disabled. With `staysOpen` it can still be ticked,
  // though inviteSelected passes over whoever is still marked as invited.
  const { row, title, description, invitations, staysOpen = false } = props;
  const { colors } = useTheme<MD3Theme>();
  const mayInvite = useMayInvite();
  const isSelected = invitations.isSelected(row);
  // Set as soon as the invitation starts, which swaps the button for a text. If the invitation
  // turns out not to have got through, the mark is taken back and the button returns.
  const isInvited = invitations.isInvited(row);

  // The controls stand beside the row: in one that takes no press they count as disabled in browsers.
  return (
    <View style={styles.line}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        accessibilityState={{ checked: isSelected, disabled: isInvited && !staysOpen }}
        aria-checked={isSelected}
        disabled={isInvited && !staysOpen}
        style={styles.box}
        onPress={() => invitations.toggle(row)}
      >
        <ChoiceMark box checked={isSelected} disabled={isInvited && !staysOpen} />
      </Pressable>
      <List.Item
        title={title}
        titleNumberOfLines={2}
        description={description}
        style={styles.row}
      />
      {isInvited ? (
        <Text style={[styles.invited, { color: colors.onSurfaceVariant }]}>
          {message("JpD3Vk")}
        </Text>
      ) : (
        <Button
          compact
          disabled={!mayInvite}
          accessibilityLabel={`${message("HPec8j")} ${title}`}
          onPress={() => void invitations.invite(row)}
        >
          {message("HPec8j")}
        </Button>
      )}
    </View>
  );
}

/**
 * Boxes are at least 44 high, to leave enough room for a finger around the small mark.
 */
const styles = StyleSheet.create({
  selected: { flexDirection: "row", alignItems: "center" },
  all: { flexDirection: "row", alignItems: "center", minHeight: 44 },
  line: { flexDirection: "row", alignItems: "center", paddingLeft: 8, paddingRight: 16 },
  row: { flex: 1, paddingRight: 0, paddingVertical: 4 },
  box: { minWidth: 44, minHeight: 44, alignItems: "center", justifyContent: "center" },
  invited: { paddingHorizontal: 8 },
});
