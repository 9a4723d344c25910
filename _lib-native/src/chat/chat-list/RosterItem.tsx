/*
 * Draws one chat as a row with picture, title, last message, day and the count of new messages.
 * Three gestures start from it: a press opens the chat, a press on the picture opens the person's
 * page, and a long press offers to pin or unpin. The row keeps no copy of the chat; what it shows
 * comes from the roster it is given, and pinning only sends a request.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Avatar, Badge, List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { RosterPicture } from "../../components/RosterPicture";
import { useActionMenu } from "../../dialogs/useActionMenu";
import { message } from "../../i18n/texts";
import { getLastMessageTitle } from "../../messenger/body/lastMessageTitle";
import { getNabriId } from "../../messenger/connection/mqttData";
import { sendPacket } from "../../messenger/connection/publish";
import { isSystemAccount } from "../../messenger/connection/systemAccount";
import type { Roster } from "../../messenger/database/rows";
import { publishTopGroup } from "../../messenger/groups/groupCommands";
import { dateToDisplay } from "../../messenger/messages/dateToDisplay";
import { publishTopRoster } from "../../messenger/requests/relations";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { navigate } from "../../navigation/navigationRef";
import { openChat } from "../openChat";
import { messageParts } from "../kinds/linkedText";
import { tellWhenOffline } from "../tellWhenOffline";

/**
 * Shared by the group icon and the picture of a person, so that the rows line up.
 */
const SIZE = 54;

/** A link that the chat draws as a button is its label alone here. */
const plainText = (text: string) =>
  messageParts(text)
    .map((part) => part.text)
    .join("");

/** The hour of an earlier day says nothing here, and takes the name's room. */
const dayOf = (time: Date) => dateToDisplay(time).replace(/ \d\d:\d\d$/, "");

/**
 * Groups and system accounts have no page of a person, so a press on their picture does nothing.
 */
function openPerson({ rosterId, type }: Roster): void {
  if (type !== "P" || isSystemAccount(rosterId)) return;
  // The chat with oneself leads to the member's own page instead of a friend's.
  if (rosterId === getNabriId()) navigate("Information");
  else navigate("ChatFriendInfo", { friendUserId: rosterId });
}

/** One chat of the list; a long press pins it. */
export function RosterItem({ roster }: { roster: Roster }) {
  const { colors, dark } = useTheme<MD3Theme>();
  const openMenu = useActionMenu();
  const { rosterId, type, top, lastMessage, lastMessageTime, newMessageCount } = roster;
  const pinned = dark ? "#484646" : "#e8e5e5";

  // Sends the opposite of the current state, so one entry serves for pinning and unpinning. Groups
  // and persons need different commands, but both results go to the same check for a missing
  // connection. The row changes its background only once it is given a roster with the new state.
  const pin = () =>
    tellWhenOffline(
      type === "G"
        ? publishTopGroup(sendPacket, rosterId, !top)
        : publishTopRoster(sendPacket, rosterId, !top),
    );

  // An empty last message becomes a blank, which keeps the second line and thus the row's height.
  // A time that follows a space at the end is cut from the date, while a bare "14:05" has no space
  // before it and stays whole. Counts up to 99 are written out, 100 becomes "99+", and 0 draws no
  // badge.
  return (
    <List.Item
      title={({ color, fontSize }) => (
        <View style={styles.firstLine}>
          <Text numberOfLines={1} style={[styles.name, { color, fontSize }]}>
            {getRosterTitle(roster)}
          </Text>
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {lastMessageTime ? dayOf(lastMessageTime) : ""}
          </Text>
        </View>
      )}
      description={plainText(getLastMessageTitle(lastMessage)) || " "}
      descriptionNumberOfLines={1}
      style={[styles.row, { backgroundColor: top ? pinned : colors.background }]}
      left={() => (
        // The row is read as its chat; the way to the person stands in the chat, too.
        <Pressable accessible={false} tabIndex={-1} onPress={() => openPerson(roster)}>
          <View aria-hidden importantForAccessibility="no-hide-descendants">
            {type === "G" ? (
              <Avatar.Icon size={SIZE} icon="account-group" />
            ) : (
              <RosterPicture size={SIZE} avatar={roster.avatar} name={getRosterTitle(roster)} />
            )}
          </View>
          {newMessageCount !== 0 && (
            <Badge size={16} style={styles.badge}>
              {newMessageCount > 99 ? "99+" : newMessageCount}
            </Badge>
          )}
        </Pressable>
      )}
      accessibilityRole="button"
      onPress={() => openChat(roster)}
      onLongPress={() =>
        openMenu([{ title: message(top ? "2sDyOx" : "/Zrjdw"), run: () => void pin() }])
      }
    />
  );
}

/**
 * The name takes what width the day leaves and is cut there. The badge is placed absolutely, so it
 * overlaps the picture's corner without moving it.
 */
const styles = StyleSheet.create({
  row: { paddingLeft: 16, paddingRight: 16, paddingVertical: 8 },
  firstLine: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  name: { flex: 1 },
  // Left to itself, its text is half as high as the badge.
  badge: { position: "absolute", top: -2, right: -4, fontSize: 10, fontWeight: "600" },
});
