import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Line } from "../../components/Line";
import { message } from "../../i18n/texts";
import { getFirstCompleteChar } from "../../messenger/body/firstCompleteChar";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { publish } from "../../messenger/connection/publish";
import { refreshRoster } from "../../messenger/requests/refreshRoster";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { navigate } from "../../navigation/navigationRef";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";
import { useRefreshedRoster } from "../useRefreshedRoster";
import { RosterPicture } from "./RosterPicture";
import { substrText } from "./shorten";

export const MessageRosterBusinessCard = ({ item }: { item: MessageWithBody }) => (
  <RosterBusinessCard chatMessage={item} />
);

/** A person whom somebody recommends. */
export function RosterBusinessCard({ chatMessage }: { chatMessage: MessageWithBody }) {
  const { colors } = useTheme<MD3Theme>();
  const openMenu = useBubbleContextMenu();
  const id = chatMessage.T ?? chatMessage.U;
  const roster = useRefreshedRoster(id);
  const title = getRosterTitle(roster);

  return (
    <Pressable
      accessibilityRole="button"
      style={[styles.card, { backgroundColor: colors.secondaryContainer }]}
      onPress={() => {
        refreshRoster(id, publish);
        navigate("ChatFriendInfo", { friendUserId: id });
      }}
      onLongPress={() => openMenu(chatMessage)}
    >
      {roster && (
        <View style={styles.person}>
          <RosterPicture size={30} avatar={roster.avatar} label={getFirstCompleteChar(title)} />
          <Text variant="titleMedium" numberOfLines={1} style={styles.name}>
            {substrText(title, 28)}
          </Text>
        </View>
      )}
      <Line top={8} bottom={4} />
      <Text style={styles.small}>{message("hJw8u6")}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: 220, padding: 8, borderRadius: 12 },
  person: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
  small: { fontSize: 11, lineHeight: 16 },
});
