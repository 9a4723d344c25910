import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { Line } from "../../components/Line";
import { RosterPicture } from "../../components/RosterPicture";
import { message as text } from "../../i18n/texts";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import type { Roster } from "../../messenger/database/rows";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { navigate } from "../../navigation/navigationRef";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";
import { useChatDialogRosterContext } from "../conversation/chatDialogRoster";
import { substrText } from "./shorten";

interface GroupBusinessCardProps {
  /** Shown until the group has been looked up; the picker that shares cards has nothing else. */
  group?: Pick<Roster, "rosterId" | "type"> & Partial<Roster>;
  /** The card in a chat: the group's chat id and who invites. Without it the card opens nothing. */
  message?: { groupCard?: string; user: { name: string } };
  onLongPress?: () => void;
}

/** An invitation to a group. */
export function GroupBusinessCardScreen(props: GroupBusinessCardProps) {
  const { group, message, onLongPress } = props;
  const id = message?.groupCard;
  const shown = useRosterItemByRosterId(id, "G", !!id).data ?? group;
  const subject = shown?.subject;
  const name = shown?.type === "P" ? getRosterTitle(shown) : substrText(subject, 20);

  return (
    <Pressable
      accessibilityRole="button"
      disabled={!message}
      style={styles.card}
      onPress={() =>
        navigate("JumpProcessing", {
          business: "joingroup",
          parameterId: shown?.rosterId ?? id,
          expirationDate: "",
        })
      }
      onLongPress={onLongPress}
    >
      <RosterPicture size={34} avatar={shown?.avatar} name={name} />
      <View style={styles.texts}>
        <Text style={styles.text}>{text("h76dja")}</Text>
        <Text style={[styles.text, styles.small]}>
          {text("rJx3IU", { 0: message?.user.name ?? "" })}
          {substrText(subject, 15)}
        </Text>
        <Line top={6} bottom={6} />
        <Text style={[styles.text, styles.small]}>{text("AiSQv4")}</Text>
      </View>
    </Pressable>
  );
}

export function MessageGroupBusinessCard({ item }: { item: MessageWithBody }) {
  const inviter = getRosterTitle(useChatDialogRosterContext());
  const openMenu = useBubbleContextMenu();
  return (
    <GroupBusinessCardScreen
      // A card that was made from a chat item names its group in `B`.
      message={{ groupCard: item.T ?? item.B, user: { name: inviter } }}
      // The card takes the presses that its row would wait for.
      onLongPress={() => openMenu(item)}
    />
  );
}

export default GroupBusinessCardScreen;

const styles = StyleSheet.create({
  card: {
    width: 240,
    flexDirection: "row",
    gap: 8,
    padding: 8,
    borderRadius: 12,
    backgroundColor: "#95ec69",
  },
  texts: { flex: 1 },
  // The ground is the same in both schemes.
  text: { color: "#000" },
  small: { fontSize: 12, lineHeight: 18 },
});
