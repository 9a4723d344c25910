import { StyleSheet, View } from "react-native";
import { Avatar, Badge, List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useNavigation } from "@react-navigation/native";

import { message } from "../../i18n/texts";
import { getChannelName } from "../../messenger/body/channelName";
import { useNabriId } from "../../messenger/connection/mqttData";
import { setChatInitial } from "../../messenger/messages/chatWindow";
import {
  getSubscriptionList,
  useSubscriptionList,
} from "../../messenger/requests/subscriptionList";
import { useRosterList } from "../../messenger/rosters/rosterQueries";
import { navigate } from "../../navigation/navigationRef";
import { addToast } from "../../toast/toast";
import { useGroupEvents, type GroupEvent } from "../groupEvents";
import { RosterItem } from "./RosterItem";

/** The member's chats, below the requests that wait for an answer. */
export function ChatList() {
  const chats = useRosterList().data;
  useNewGroups();

  return (
    <View>
      <UnauditedItem />
      {chats?.map((roster) => (
        <RosterItem key={roster.id} roster={roster} />
      ))}
      {chats?.length === 0 && <Text style={styles.empty}>{message("bF4W9Q")}</Text>}
    </View>
  );
}

export default ChatList;

/** Whether others have brought the member into a group. */
function isNewGroup({ type, authResult = "", memberId, members }: GroupEvent, ownId?: string) {
  if (!ownId || !members.includes(ownId)) return false;
  if (type === "a") return memberId !== ownId;
  return type === "b" && ["agree_auto", "agree_review"].includes(authResult);
}

/** Opens the chat of a group that the member was put into, wherever the member is. */
function useNewGroups(): void {
  const ownId = useNabriId();
  const navigation = useNavigation();
  const isInChat = () => navigation.getState()?.routes.some(({ name }) => String(name) === "Chat");

  useGroupEvents((event) => {
    const { id, groupId } = event.groupQueryResponse;
    if (isNewGroup(event, ownId)) {
      return () => {
        void setChatInitial(getChannelName(groupId, "G"));
        navigate("Chat", { id });
      };
    }
    // An open chat answers to the end of a group itself.
    if (event.type === "k" && !isInChat()) return () => addToast(message("IqI5yE"));
    return undefined;
  });
}

function UnauditedItem() {
  const { colors } = useTheme<MD3Theme>();
  const count = getSubscriptionList(useSubscriptionList().data).length;

  if (!count) return null;
  return (
    <List.Item
      title={message("6Hb//V")}
      style={[styles.requests, { backgroundColor: colors.surfaceVariant }]}
      left={() => <Avatar.Icon size={54} icon="handshake" />}
      right={() => (
        <Badge size={24} style={styles.count}>
          {count}
        </Badge>
      )}
      onPress={() => navigate("FriendAuth")}
    />
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: 50, textAlign: "center" },
  requests: { paddingLeft: 16, paddingRight: 16, paddingVertical: 8 },
  count: { alignSelf: "center", fontSize: 13 },
});
