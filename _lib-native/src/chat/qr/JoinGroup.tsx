import { useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Image } from "expo-image";
import { ScrollView, StyleSheet } from "react-native";
import { Avatar, Text } from "react-native-paper";

import { cells } from "../../cells/cells";
import { Button } from "../../components/Button";
import { useIsAnyLayerOpen } from "../../dialogs/openLayers";
import { message } from "../../i18n/texts";
import { useConnections } from "../../messenger/connection/connections";
import { getNabriId } from "../../messenger/connection/mqttData";
import { publish, sendPacket, type Publish } from "../../messenger/connection/publish";
import { isBroughtIn } from "../../messenger/groups/broughtIn";
import {
  getGroupInfoData,
  groupInfoDataAtom,
  setGroupInfoData,
  type GroupInfo,
} from "../../messenger/groups/groupCells";
import { publishGroupCommand } from "../../messenger/groups/groupCommands";
import { readGroupSettings } from "../../messenger/groups/groupSettings";
import { navigate, navigationRef } from "../../navigation/navigationRef";
import { useOnePress } from "../../press/useOnePress";
import { addToast } from "../../toast/toast";
import { useGroupEvents } from "../groupEvents";
import { openNewGroup } from "../openChat";
import { tellWhenOffline } from "../tellWhenOffline";

/** The letters ask for a group's information, and to be let in. */
const send = (way: Publish, type: "s" | "b", groupId: string) =>
  publishGroupCommand(way, type, { groupId, members: [getNabriId() ?? ""] });

/** What the server tells of one group. Answers about others may still be on their way. */
function useGroupInfo(groupId: string, isWanted: boolean): GroupInfo {
  const [info, setInfo] = useState<GroupInfo>({});
  const connections = useConnections();

  useEffect(() => {
    setGroupInfoData({
      groupId,
      groupNick: "",
      subject: "",
      numberPeople: "",
      subscribe: "",
      config: "",
    });
    return cells.sub(groupInfoDataAtom, () => {
      const answer = getGroupInfoData();
      if (answer.groupId === groupId) setInfo(answer);
    });
  }, [groupId]);
  useEffect(() => {
    if (isWanted) void send(publish, "s", groupId);
  }, [groupId, isWanted, connections]);
  return info.groupId === groupId ? info : {};
}

interface JoinGroupProps {
  groupId: string;
  /** Until when the code is good, where there is one. */
  expirationDate?: string;
  /** Whether the server is asked about the group. */
  hasInfo?: boolean;
}

/** A group, and the way into it. */
export function JoinGroup({ groupId, expirationDate, hasInfo = true }: JoinGroupProps) {
  const { groupNick, subject, numberPeople, subscribe, config } = useGroupInfo(groupId, hasInfo);
  const navigation = useNavigation();

  // The server may let the member in before the request counts as sent, or before the chat list, to which
  // that leads, is there to open the group's chat.
  const isCovered = useIsAnyLayerOpen();
  useGroupEvents((event, isLate) => {
    const { groupQueryResponse: group } = event;
    if (isLate || group.groupId !== groupId || !isBroughtIn(event)) return undefined;
    const isOnList = navigationRef.getCurrentRoute()?.name === "ChatList";
    if (isCovered || !(isOnList || navigation.isFocused())) return undefined;
    return () => {
      navigate("ChatList");
      openNewGroup(group);
    };
  });
  const [applyJoinGroup] = useOnePress(async () => {
    if (subscribe === "A") return addToast(message("b+jpQH"));
    if (!(await tellWhenOffline(send(sendPacket, "b", groupId)))) return;
    addToast(message(readGroupSettings(config).needApprove ? "92jXCd" : "sE7/bb"));
    // On a weak line the request takes a while to get out: whoever has gone on stays where they are.
    if (navigation.isFocused()) navigate("ChatList");
  });

  return (
    <ScrollView contentContainerStyle={styles.panel}>
      {groupNick ? (
        <Image source={{ uri: groupNick }} style={styles.picture} />
      ) : (
        <Avatar.Text size={50} label="" />
      )}
      {!!subject && (
        <Text variant="titleMedium" style={styles.text}>{`${message("fkn16v")}：${subject}`}</Text>
      )}
      <Text variant="bodyLarge">{`${message("vgcrKK")}：${numberPeople ?? ""}`}</Text>
      {!!expirationDate && (
        <Text variant="bodyMedium">{`${message("6uYaYk")} : ${expirationDate}`}</Text>
      )}
      <Button mode="contained" style={styles.join} onPress={() => void applyJoinGroup()}>
        {message("rnu6i7")}
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 12, padding: 24 },
  picture: { width: 150, height: 150, borderRadius: 12 },
  text: { textAlign: "center" },
  join: { alignSelf: "stretch", marginTop: 12 },
});
