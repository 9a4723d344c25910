/*
 * Draws the picture beside a message. BubbleAvatar looks the person up by chat id and passes the
 * roster on to ChatAvatar, which can also be used directly where a roster is at hand.
 */
import { Pressable } from "react-native";
import { Avatar, useTheme } from "react-native-paper";

import { RosterPicture } from "../../components/RosterPicture";
import { useNabriId } from "../../messenger/connection/mqttData";
import type { Roster } from "../../messenger/database/rows";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { navigate } from "../../navigation/navigationRef";

/**
 * Shared by the loading icon and the pictures, so the row keeps its size once the roster arrives.
 */
const SIZE = 54;

/** The picture of the person with this chat id. */
export function BubbleAvatar({ userId }: { userId: string }) {
  const roster = useRosterItemByRosterId(userId).data;
  return roster ? <ChatAvatar roster={roster} /> : <Avatar.Icon size={SIZE} icon="loading" />;
}

export function ChatAvatar({ roster }: { roster: Roster }) {
  const { colors } = useTheme();
  const ownId = useNabriId();
  const { rosterId, type, avatar } = roster;
  const title = getRosterTitle(roster);

  // A group gets a plain icon that cannot be pressed.
  if (type === "G") {
    return <Avatar.Icon size={SIZE} icon="account-group" color={colors.surface} />;
  }
  const picture = <RosterPicture size={SIZE} avatar={avatar} name={title} />;
  // Only a person with an avatar can be pressed to open their page, and the member's own picture
  // stays disabled.
  if (!avatar) return picture;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      disabled={rosterId === ownId}
      onPress={() => navigate("ChatFriendInfo", { friendUserId: rosterId })}
    >
      {picture}
    </Pressable>
  );
}
