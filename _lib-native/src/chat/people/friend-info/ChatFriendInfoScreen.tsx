/*
 * Shows one person's card and the buttons that fit the current relation to them. The route gives
 * the id, the local roster gives the person, and a refresh asks for newer data. Actions derives
 * its buttons from that roster row, so a changed status redraws them without further steps here.
 * Adding and deleting each pass through a dialog first.
 */
import { useRoute } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";

import { Button } from "../../../components/Button";
import { message } from "../../../i18n/texts";
import { useConnections } from "../../../messenger/connection/connections";
import { useNabriId } from "../../../messenger/connection/mqttData";
import { publish } from "../../../messenger/connection/publish";
import { isSystemAccount } from "../../../messenger/connection/systemAccount";
import type { Roster } from "../../../messenger/database/rows";
import { refreshRoster } from "../../../messenger/requests/refreshRoster";
import { requestFriendship } from "../../../messenger/requests/relations";
import { useRosterItemByRosterId } from "../../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../../messenger/rosters/rosterTitle";
import { useOwnPlace } from "../../../navigation/useOwnPlace";
import { addToast } from "../../../toast/toast";
import { useLeaveWithMember } from "../../../user/useLeaveWithMember";
import { ConfirmDialog } from "../../ConfirmDialog";
import { openChat } from "../../openChat";
import { tellWhenOffline } from "../../tellWhenOffline";
import { DeleteFriendDialog } from "../DeleteFriendDialog";
import { ROSTER_MAX_USERS, useIsFull } from "../friendCap";
import { ChatListFriendsAvatar } from "./ChatListFriendsAvatar";

/** Who somebody is, and what the member can do with them as things stand. */
export function ChatFriendInfoScreen() {
  // A route without params yields an undefined id, and the page stays empty until a roster row is
  // found.
  const { friendUserId } = (useRoute().params ?? {}) as { friendUserId?: string };
  const person = useRosterItemByRosterId(friendUserId, "P", !!friendUserId).data;
  const connections = useConnections();

  // The next member has no business with this one's friends.
  useLeaveWithMember();
  // The effect does not read connections; it is a dependency so that a change there asks for the
  // person again. The arrow hands the result of refreshRoster to React as the effect's cleanup, so
  // that result must be a function or nothing.
  useEffect(() => refreshRoster(friendUserId, publish), [friendUserId, connections]);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      {person && (
        <>
          <ChatListFriendsAvatar userInfo={person} />
          <Actions person={person} />
        </>
      )}
    </ScrollView>
  );
}

export default ChatFriendInfoScreen;

/**
 * The member's own row gets no button, even though its status can be "A". A friend gets chat and
 * delete. Anyone else gets add, and only if a mobile number is known.
 */
function Actions({ person }: { person: Roster }) {
  const { rosterId, status, mobile } = person;
  const isOther = rosterId !== useNabriId();
  const isFriend = status === "A";
  // The limit itself counts as full: with 4999 chats one more can be added, with 5000 none. A
  // roster list that is not loaded counts as 0.
  const isFull = useIsFull();
  const { leave } = useOwnPlace();
  const [asks, setAsks] = useState<"add" | "delete">();
  const close = () => setAsks(undefined);

  const addFriendDialog = () => {
    // The shorthand passes the limit under the key ROSTER_MAX_USERS, so renaming the constant
    // would also rename the key handed to the text.
    if (!isOther) addToast(message("bqrTXV"));
    else if (isFull) addToast(message("AOBVUc", { ROSTER_MAX_USERS }));
    else setAsks("add");
  };
  // Nothing is announced or closed until the request has gone out. When it has not, the dialog
  // stays open for another try; otherwise the toast comes, the dialog closes and the screen is
  // left.
  const addFriend = async () => {
    if (!(await tellWhenOffline(requestFriendship(rosterId)))) return;
    addToast(message("KxhaI+"));
    close();
    leave();
  };
  // System accounts are stopped before the dialog opens, so DeleteFriendDialog is not shown for
  // them from here.
  const delFriendDialog = () => {
    if (isSystemAccount(rosterId)) addToast(message("vkETDv"));
    else setAsks("delete");
  };

  // Both dialogs stand outside the conditions on status, so they stay mounted when a refresh or a
  // finished deletion swaps the buttons.
  return (
    <>
      {isOther && isFriend && (
        <Button mode="contained" icon="message-outline" onPress={() => openChat(person)}>
          {message("2kn7A2")}
        </Button>
      )}
      {isOther && !isFriend && !!mobile && (
        <Button mode="contained" icon="plus" onPress={addFriendDialog}>
          {message("IgYZef")}
        </Button>
      )}
      {isOther && isFriend && (
        <Button mode="contained" icon="delete" onPress={delFriendDialog}>
          {message("tGxdbR")}
        </Button>
      )}
      <ConfirmDialog
        visible={asks === "add"}
        text={message("r9rUWk", { 0: getRosterTitle(person) })}
        confirmText={message("0GBVi9")}
        onClose={close}
        onConfirm={addFriend}
      />
      <DeleteFriendDialog visible={asks === "delete"} friend={person} onClose={close} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
});
