/*
 * Lists the settings pages of one group and opens the one that is pressed, passing the group's id
 * along. The role comes with the route, while the group's rules are read from its stored roster
 * row; together they decide which rows are drawn. Nothing is changed here.
 */
import { useRoute } from "@react-navigation/native";
import { ScrollView, StyleSheet } from "react-native";
import { Divider, List } from "react-native-paper";

import { message } from "../../i18n/texts";
import { readGroupSettings } from "../../messenger/groups/groupSettings";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { navigate } from "../../navigation/navigationRef";
import type { ChatRole } from "../conversation/chatRole";

/** What a member can set in a group, as far as the role allows. */
export function GroupChatConfigScreen() {
  const { id, role } = (useRoute().params ?? {}) as { id?: string; role?: ChatRole };
  const settings = useRosterItemByRosterId(id, "G", !!id).data?.groupConfig;
  // A missing role counts as an ordinary member, so the row for the group's rules stays hidden.
  const isLeader = role === "owner" || role === "admin";
  // `modifySubject` keeps the subject to the leaders, so the row opens to others when it is false.
  // As long as no settings are stored, ordinary members do not get the row, whatever the defaults
  // would say.
  const isSubjectOpen = !!settings && !readGroupSettings(settings).modifySubject;

  return (
    <ScrollView>
      {isLeader && (
        <Row
          icon="cog-outline"
          title={message("pcjL9M")}
          onPress={() => navigate("GroupConfigProperty", { id, role })}
        />
      )}
      <Row
        icon="qrcode"
        title={message("jtQ2Tj")}
        onPress={() => navigate("QrCode", { id, jumpScreen: "GroupRoster" })}
      />
      {(isLeader || isSubjectOpen) && (
        <Row
          icon="text"
          title={message("c59Mde")}
          onPress={() => navigate("GroupConfig", { id, type: "updateSubject" })}
        />
      )}
      <Row
        icon="account-edit-outline"
        title={message("T/g0vq")}
        onPress={() => navigate("GroupConfig", { id, type: "updateNick" })}
      />
    </ScrollView>
  );
}

export default GroupChatConfigScreen;

function Row({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) {
  return (
    <>
      <List.Item
        title={title}
        accessibilityRole="button"
        style={styles.row}
        left={(props) => <List.Icon {...props} icon={icon} />}
        onPress={onPress}
      />
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({ row: { height: 60, justifyContent: "center" } });
