/*
 * Lets the member browse friends or groups, search them, and open a chat by tapping a row.
 * ContactsBook holds the chosen segment and both search texts, runs both roster queries and hands
 * the results down. Chats draws a list for either segment, and Friends wraps it with a long-press
 * menu leading to two confirm dialogs. The count at the bottom comes from the same query result as
 * the list above it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Appbar, SegmentedButtons, Text, useTheme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { Spinner } from "../../../components/Spinner";
import { appIsNabri } from "../../../config/appVersion";
import { useActionMenu } from "../../../dialogs/useActionMenu";
import { AuthWrapper } from "../../../guards/AuthWrapper";
import { message } from "../../../i18n/texts";
import { isSystemAccount } from "../../../messenger/connection/systemAccount";
import type { Roster } from "../../../messenger/database/rows";
import { DatabaseWrapper } from "../../../messenger/lifecycle/DatabaseWrapper";
import { addBlack } from "../../../messenger/requests/relations";
import {
  flushFriendGroupListQuery,
  flushmyJoinGroupListQuery,
} from "../../../messenger/rosters/flushRosters";
import { useFriendGroupList, useMyJoinGroupList } from "../../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../../messenger/rosters/rosterTitle";
import { addToast } from "../../../toast/toast";
import { ConfirmDialog } from "../../ConfirmDialog";
import { openChat } from "../../openChat";
import { tellWhenOffline } from "../../tellWhenOffline";
import { DeleteFriendDialog } from "../DeleteFriendDialog";
import { PeopleList } from "../PeopleList";
import { PersonRow } from "../PersonRow";
import { SearchField } from "../SearchField";

/** All friends and groups of the member. */
export function FriendGroupScreen() {
  // ContactsBook is a component of its own so that its roster hooks run only once both wrappers
  // render their children.
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <ContactsBook />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default FriendGroupScreen;

/**
 * Both searches live here and not beside their fields, because switching segments unmounts the
 * fields. A text typed for friends is still there when the member comes back from the groups.
 */
function ContactsBook() {
  const [shown, setShown] = useState("P");
  const [friendSearch, setFriendSearch] = useState("");
  const [groupSearch, setGroupSearch] = useState("");
  // Each query takes its current search text, so typing alone already changes what is asked for.
  // Submitting the field also flushes the query for that text, unless the text is empty.
  const friends = useFriendGroupList(friendSearch).data;
  const groups = useMyJoinGroupList(groupSearch).data;

  // The top edge is left out because Appbar.Header already makes room for the status bar. The
  // count falls back to 0 while a list is undefined, so a spinner can stand above a zero. During a
  // search it counts the rows the query returned, not the whole roster.
  return (
    <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
      {appIsNabri() && (
        <Appbar.Header>
          <Appbar.Content title={message("hUo1ME")} />
        </Appbar.Header>
      )}
      <SegmentedButtons
        value={shown}
        onValueChange={setShown}
        style={styles.segments}
        buttons={[
          { value: "P", label: message("1uWeZF") },
          { value: "G", label: message("Ai3cFs") },
        ]}
      />
      {shown === "P" ? (
        <>
          <SearchField
            value={friendSearch}
            placeholder={message("ZMHkGm")}
            onChange={setFriendSearch}
            onSearch={() => friendSearch && void flushFriendGroupListQuery(friendSearch)}
          />
          <Friends friends={friends} />
        </>
      ) : (
        <>
          <SearchField
            value={groupSearch}
            placeholder={message("Cuy1j+")}
            onChange={setGroupSearch}
            onSearch={() => groupSearch && void flushmyJoinGroupListQuery(groupSearch)}
          />
          <Chats chats={groups} />
        </>
      )}
      <Count
        text={
          shown === "P"
            ? message("AwWRlq", { 0: friends?.length ?? 0 })
            : message("yeYPlX", { 0: groups?.length ?? 0 })
        }
      />
    </SafeAreaView>
  );
}

interface ChatsProps {
  /**
   * Undefined means the rows are not there yet and shows the spinner; an empty array is a finished
   * answer and goes to PeopleList.
   */
  chats?: Roster[];
  /**
   * Groups pass nothing here, so their rows get no long press at all.
   */
  onLongPress?: (chat: Roster) => void;
}

function Chats({ chats, onLongPress }: ChatsProps) {
  if (!chats) return <Spinner size="large" style={styles.screen} />;
  return (
    <View style={styles.screen}>
      <PeopleList
        people={chats}
        row={(chat) => (
          <PersonRow
            title={getRosterTitle(chat)}
            name={getRosterTitle(chat)}
            avatar={chat.avatar}
            onPress={() => openChat(chat)}
            onLongPress={onLongPress && (() => onLongPress(chat))}
          />
        )}
      />
    </View>
  );
}

/**
 * The dialogs are siblings of the list and act on the friend remembered in state. Switching to the
 * groups unmounts this component and drops both the friend and any open question.
 */
function Friends({ friends }: { friends?: Roster[] }) {
  const openMenu = useActionMenu();
  const [friend, setFriend] = useState<Roster>();
  // One value for both dialogs, so at most one of them can be visible.
  const [asks, setAsks] = useState<"delete" | "blackList">();
  // The friend stays set after closing; the next long press replaces it.
  const close = () => setAsks(undefined);

  // The friend is stored before the menu opens, because the two dialog entries set nothing but the
  // question. Opening a chat uses the pressed row directly and does not depend on that state.
  const openActions = (pressed: Roster) => {
    setFriend(pressed);
    openMenu([
      { title: message("2kn7A2"), run: () => openChat(pressed) },
      { title: message("tGxdbR"), run: () => setAsks("delete") },
      { title: message("MnNq+u"), run: () => setAsks("blackList") },
    ]);
  };
  // A system account is refused with a toast and never reaches addBlack. If the request could not
  // be sent, the early return skips close, so the dialog stays and the member can confirm again.
  const blackList = async () => {
    if (!friend) return;
    if (isSystemAccount(friend.rosterId)) addToast(message("/fCn+V"));
    else if (await tellWhenOffline(addBlack(friend))) addToast(message("3BiRXc"));
    else return;
    // Reached after a refusal for a system account and after a request that was sent.
    close();
  };

  return (
    <>
      <Chats chats={friends} onLongPress={openActions} />
      <DeleteFriendDialog visible={asks === "delete"} friend={friend} onClose={close} />
      <ConfirmDialog
        visible={asks === "blackList"}
        text={`${message("R11wLw")}?`}
        onClose={close}
        onConfirm={blackList}
      />
    </>
  );
}

function Count({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.count, { backgroundColor: colors.primary }]}>
      <Text variant="titleMedium" style={{ color: colors.onPrimary }}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The flexible screen style is shared by the page, the spinner and the list box. The list
 * therefore takes the height left over and the count keeps its 44 at the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  segments: { marginHorizontal: 16, marginTop: 12 },
  count: { height: 44, alignItems: "center", justifyContent: "center" },
});
