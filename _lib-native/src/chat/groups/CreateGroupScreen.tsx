/*
 * Lets the member tick friends, asks for a new group made of them and moves on to its chat. The
 * page holds the search text, the friends found and the ticked ids; the creation hook takes the
 * ids and hands back the function for the button and a flag that disables it. Asking and arriving
 * are separate steps: the request goes out first, and the chat opens when a group event of type
 * "a" about the member comes in. If that takes longer than five seconds, the button works again.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";

import { AuthWrapper } from "../../guards/AuthWrapper";
import { message } from "../../i18n/texts";
import { getChannelName } from "../../messenger/body/channelName";
import { getNabriId } from "../../messenger/connection/mqttData";
import { sendPacket } from "../../messenger/connection/publish";
import type { Roster } from "../../messenger/database/rows";
import { publishCreateGroupRequest } from "../../messenger/groups/groupCommands";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { setChatInitial } from "../../messenger/messages/chatWindow";
import { useRosters } from "../../messenger/rosters/rosterQueries";
import { navigate } from "../../navigation/navigationRef";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { addToast } from "../../toast/toast";
import { useGroupEvents } from "../groupEvents";
import { MemberList } from "../people/MemberList";
import { SearchField } from "../people/SearchField";
import { tellWhenOffline } from "../tellWhenOffline";
import { BottomButton } from "./BottomButton";
import { createGroupTitle, findFriends, maxGroupMemberLimit } from "./newGroup";

export function CreateGroupScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <CreateGroup />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default CreateGroupScreen;

/** Puts friends into a new group. */
export function CreateGroup() {
  const friends = useRosters().data;
  const [search, setSearch] = useState("");
  // Empty stands for no result, so the list falls back to the friends, both after clearing and
  // after a search that names nobody. Ids that are not numbers above zero are left out in either
  // case.
  const [found, setFound] = useState<Roster[]>([]);
  const [selected, setSelected] = useState<string[]>([]);
  const [create, waiting] = useCreation(selected);

  return (
    <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
      <SearchField
        value={search}
        placeholder={message("VR1hzV")}
        onChange={setSearch}
        onSearch={() => setFound(findFriends(friends ?? [], search))}
        onClear={() => setFound([])}
      />
      <View style={styles.screen}>
        <MemberList
          type="createGroup"
          members={(found.length ? found : friends)?.filter(({ rosterId }) => Number(rosterId) > 0)}
          selected={selected}
          callback={setSelected}
        />
      </View>
      <BottomButton
        icon="plus"
        text={message("lLPWZb")}
        disabled={waiting}
        onPress={() => void create()}
      />
    </SafeAreaView>
  );
}

const LONGEST_WAIT = 5000;

/** Founds the group and goes on to its chat once it is there. Until then there is no second one. */
function useCreation(selected: string[]): [create: () => Promise<void>, waiting: boolean] {
  const [waiting, setWaiting] = useState(false);
  // A second tap may come before the next drawing and still hold the old `waiting`. The ref
  // changes at once and stops it.
  const isUnderWay = useRef(false);
  // Keeps the page from acting on a group that was not asked for here. It outlasts the five
  // seconds, so a late answer still opens the chat.
  const hasAsked = useRef(false);
  const navigation = useNavigation();
  const { giveTo } = useOwnPlace();

  const rest = (isResting: boolean) => {
    isUnderWay.current = isResting;
    setWaiting(isResting);
  };
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => {
      isUnderWay.current = false;
      setWaiting(false);
    }, LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [waiting]);

  useGroupEvents(({ type, memberId, groupQueryResponse: { id, groupId } }) => {
    // Undefined leaves the event in its cell for other screens; the function below takes it out
    // and then runs.
    if (type !== "a" || memberId !== getNabriId() || !hasAsked.current) return undefined;
    return () => {
      hasAsked.current = false;
      void setChatInitial(getChannelName(groupId, "G"));
      // There is one chat screen; where it is open already, it shows the new group.
      const isOpen = navigation.getState()?.routes.some(({ name }) => String(name) === "Chat");
      if (isOpen) navigate("Chat", { id });
      else giveTo("Chat", { id });
    };
  });

  const create = async () => {
    if (isUnderWay.current) return;
    const ownId = getNabriId() ?? "";
    // The list holds the member, too, who belongs to the group in any case.
    const friends = selected.filter((id) => id !== ownId);
    // The member comes on top of the friends, hence no equality: with a limit of 10, 9 friends
    // pass and make 10 members, while 10 friends are refused.
    if (friends.length >= maxGroupMemberLimit) {
      return addToast(message("7gcKp6", { maxGroupMemberLimit }));
    }
    if (!friends.length) return addToast(message("eLcNnt"));
    const members = [...friends, ownId];
    rest(true);
    // Set before the request goes out, since the answer can arrive while the sending is still
    // awaited.
    hasAsked.current = true;
    const request = publishCreateGroupRequest(sendPacket, createGroupTitle(members), members);
    // Once sent, the button stays disabled until the timer ends the wait. A request that did not
    // get out is undone below, so the next tap can try again at once.
    if (await tellWhenOffline(request)) return;
    hasAsked.current = false;
    rest(false);
  };
  return [create, waiting];
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
