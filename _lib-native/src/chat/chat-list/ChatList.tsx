import { StyleSheet, View } from "react-native";
import { Avatar, Badge, List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useNavigation } from "@react-navigation/native";

import { Spinner } from "../../components/Spinner";
import { useIsAnyLayerOpen } from "../../dialogs/openLayers";
import { message } from "../../i18n/texts";
import { TryAgain } from "../../lists/TryAgain";
import { useRealm } from "../../messenger/database/realmHolder";
import { isBroughtIn } from "../../messenger/groups/broughtIn";
import { DatabaseOpening } from "../../messenger/lifecycle/DatabaseOpening";
import {
  getSubscriptionList,
  useSubscriptionList,
} from "../../messenger/requests/subscriptionList";
import { useIsRosterListKnown, useRosterList } from "../../messenger/rosters/rosterQueries";
import { navigate } from "../../navigation/navigationRef";
import { useCurrentUserLogin } from "../../user/currentUser";
import { useGroupEvents } from "../groupEvents";
import { openNewGroup } from "../openChat";
import { RosterItem } from "./RosterItem";
import { useFirstRows } from "./useFirstRows";

/** The member's chats, below the requests that wait for an answer. */
export function ChatList() {
  const chats = useRosterList().data;
  const drawn = useFirstRows(chats);
  const { realm } = useRealm();
  const { data: user, isPaused, failureCount, refetch } = useCurrentUserLogin();
  const isKnown = useIsRosterListKnown();
  useNewGroups();

  if (!realm && !user) {
    const isLost = isPaused || failureCount > 0;
    return isLost ? <TryAgain onPress={() => void refetch()} /> : <Spinner style={styles.empty} />;
  }
  // Until a member's database is open, what is known of chats is nobody's, or somebody else's.
  if (!realm && user?.payload?.id) return <DatabaseOpening />;
  return (
    <View>
      <UnauditedItem />
      {drawn?.map((roster) => (
        <RosterItem key={roster.id} roster={roster} />
      ))}
      {chats?.length === 0 &&
        // On a phone that is new to the member, the chats have still to come.
        (realm && !isKnown ? (
          <Spinner style={styles.empty} />
        ) : (
          <Text style={styles.empty}>{message("bF4W9Q")}</Text>
        ))}
    </View>
  );
}

export default ChatList;

/**
 * Opens the chat of a group that others have just brought the member into, while the list is in view:
 * whoever is doing something else, be it in the list's menu, must not lose it.
 */
function useNewGroups(): void {
  const navigation = useNavigation();
  const isCovered = useIsAnyLayerOpen();
  useGroupEvents((event, isLate) =>
    !isLate && !isCovered && isBroughtIn(event) && navigation.isFocused()
      ? () => openNewGroup(event.groupQueryResponse)
      : undefined,
  );
}

function UnauditedItem() {
  const { colors } = useTheme<MD3Theme>();
  const count = getSubscriptionList(useSubscriptionList().data).length;

  if (!count) return null;
  return (
    <List.Item
      title={message("6Hb//V")}
      style={[styles.requests, { backgroundColor: colors.surfaceVariant }]}
      accessibilityRole="button"
      left={() => (
        <View aria-hidden importantForAccessibility="no-hide-descendants">
          <Avatar.Icon size={54} icon="handshake" />
        </View>
      )}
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
