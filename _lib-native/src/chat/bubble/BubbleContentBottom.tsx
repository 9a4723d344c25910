/*
 * Draws the small line under a message: the time at the right and, for a group message from
 * somebody else, the sender's name at the left.
 */
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { getChannelType } from "../../messenger/body/channelName";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useNabriId } from "../../messenger/connection/mqttData";
import { dateToDisplay } from "../../messenger/messages/dateToDisplay";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";

/** When something was said, and in a group by whom. */
export function BubbleContentBottom({ item }: { item: MessageWithBody }) {
  const { colors } = useTheme<MD3Theme>();
  const { fromId, channel, createdTime } = item;
  // Own messages and chats between two people need no name; only channels of type G get one.
  const isFromGroup = fromId !== useNabriId() && getChannelType(channel) === "G";
  // A message without a created time gets an empty text, not a wrong date.
  const time = createdTime ? dateToDisplay(createdTime) : "";
  const look = [styles.text, { color: colors.onSurfaceVariant }];

  return (
    <View style={styles.line}>
      {isFromGroup && <Sender chatId={fromId} look={look} />}
      <Text numberOfLines={1} style={[look, styles.time]}>
        {time}
      </Text>
    </View>
  );
}

/**
 * A component of its own, so the roster is looked up only when a name is drawn; a hook in the
 * parent would run for each message.
 */
function Sender({ chatId, look }: { chatId: string; look: object }) {
  const roster = useRosterItemByRosterId(chatId).data;
  return (
    <Text numberOfLines={1} style={[look, styles.sender]}>
      ~{getRosterTitle(roster)}
    </Text>
  );
}

/**
 * The sender's automatic margin pushes the name to the left edge. Only the name may shrink, so a
 * long one is cut while the time stays whole.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", justifyContent: "flex-end", gap: 8, marginTop: 4 },
  text: { fontSize: 12, lineHeight: 16 },
  sender: { flexShrink: 1, marginRight: "auto" },
  time: { flexShrink: 0, textAlign: "right" },
});
