/*
 * Shows the people of a group, or lets the member invite friends to it or remove members from it.
 * One list and one bottom button serve the three views; the route's type decides who is listed and
 * what the button does. For inviting and removing, the ticked ids go to a request hook, which
 * sends them and remembers which event letter would answer. The page leaves when that answer
 * arrives, or, for an invitation, when the group's members have been loaded anew.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import { useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";

import { AuthWrapper } from "../../guards/AuthWrapper";
import { message, type MessageId } from "../../i18n/texts";
import { getNabriId, useNabriId } from "../../messenger/connection/mqttData";
import { sendPacket, type Publish } from "../../messenger/connection/publish";
import {
  publishInviteGroupMemberRequest,
  publishRemoveGroupMemberRequest,
} from "../../messenger/groups/groupCommands";
import { useGroupMembers } from "../../messenger/groups/groupMembers";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { useRosterItemByRosterId, useRosters } from "../../messenger/rosters/rosterQueries";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { addToast } from "../../toast/toast";
import { useGroupEvents, useMemberQueryEnd, type GroupEvent } from "../groupEvents";
import { MemberList } from "../people/MemberList";
import { tellWhenOffline } from "../tellWhenOffline";
import { BottomButton } from "./BottomButton";

export type MembersView = "viewGroupMember" | "addGroupMember" | "removeGroupMember";

const titles: Record<MembersView, MessageId> = {
  viewGroupMember: "n/KR36",
  addGroupMember: "fDf3eA",
  removeGroupMember: "lBlOiL",
};

/** Who is in a group, who can be invited, or who can be sent away. */
export function GroupMembers() {
  const { id = "", type = "viewGroupMember" } = (useRoute().params ?? {}) as {
    id?: string;
    type?: MembersView;
  };
  const navigation = useNavigation();
  useLayoutEffect(
    () => navigation.setOptions({ title: message(titles[type]) }),
    [navigation, type],
  );

  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
          <Members key={`${type} ${id}`} id={id} type={type} />
        </SafeAreaView>
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default GroupMembers;

function Members({ id, type }: { id: string; type: MembersView }) {
  const ownId = useNabriId();
  const group = useRosterItemByRosterId(id, "G", !!id).data ?? undefined;
  // The members are asked for once the group's own row is there.
  const members = useGroupMembers(id, !!group).data;
  const friends = useRosters().data;
  const [selected, setSelected] = useState<string[]>([]);
  const { leave } = useOwnPlace();
  const ask = useMembersRequest(id);
  const selection = { selected, callback: setSelected };

  // Without a ticked person or a known group nothing is sent, and the text for the empty case is
  // shown.
  const send = (request: MembersRequest, emptyText: MessageId) => {
    if (selected.length && group) void ask(request, selected);
    else addToast(message(emptyText));
  };

  if (type === "viewGroupMember") {
    return (
      <>
        <View style={styles.screen}>
          <MemberList type={type} members={members} group={group} {...selection} />
        </View>
        <BottomButton text={`${message("6Ql6i3")}(${members?.length ?? 0})`} onPress={leave} />
      </>
    );
  }
  if (type === "addGroupMember") {
    // Serves to drop friends who are already in. Friend ids 1, 2 and 3 with 2 in the group leave 1
    // and 3, and the button shows 2: it counts the people listed, not those ticked.
    const present = new Set(members?.map(({ memberId }) => memberId));
    // A group has at least the member: until its people have arrived, everybody looks like a stranger.
    const strangers = present.size
      ? friends?.filter(({ rosterId }) => Number(rosterId) > 0 && !present.has(rosterId))
      : undefined;
    return (
      <>
        <View style={styles.screen}>
          <MemberList type={type} members={strangers} {...selection} />
        </View>
        <BottomButton
          text={`${message("HPec8j")}(${strangers?.length ?? 0})`}
          onPress={() => send(publishInviteGroupMemberRequest, "nmlO/4")}
        />
      </>
    );
  }
  // Neither the owner nor the member can be picked for removal, so they are missing from the count
  // as well.
  const removable = members?.filter(
    ({ memberId }) => memberId !== group?.ownerId && memberId !== ownId,
  );
  return (
    <>
      <View style={styles.screen}>
        <MemberList type={type} members={removable} group={group} {...selection} />
      </View>
      <BottomButton
        text={`${message("tGxdbR")}(${removable?.length ?? 0})`}
        onPress={() => send(publishRemoveGroupMemberRequest, "FhoglA")}
      />
    </>
  );
}

type MembersRequest = (publish: Publish, groupId: string, members: string[]) => Promise<unknown>;

/** What became of an invitation; nothing while it is open. */
function outcomeOf({ authResult, members }: GroupEvent): MessageId | undefined {
  // An invitation may name the member, who then gets a wording of their own.
  const isForSelf = members.includes(getNabriId() ?? "");
  if (authResult === "agree_auto") return isForSelf ? "POH530" : "DhtZLJ";
  if (authResult === "pending_review") return isForSelf ? "SF0FmG" : "sJ7WJ+";
  // Other results are no outcome yet, and the page stays open.
  return undefined;
}

/** So long an answer may take before the same people can be asked for again. */
const LONGEST_WAIT = 5000;

/** Sends an invitation or a removal, and leaves once the server has answered it. */
function useMembersRequest(id: string) {
  const { leave } = useOwnPlace();
  /** The letter of the event that answers. */
  const awaited = useRef<"b" | "c">(undefined);
  // Serves to recognise a repeated tap; it is kept after an answer, but counts only together with
  // `awaited`.
  const last = useRef<{ members: string[]; until: number }>(undefined);
  const finish = (text?: MessageId) => {
    // Cleared first, because an invitation can be answered in two ways, by its event and by the
    // reloaded members. Whichever comes second finds nothing awaited and does not leave again.
    awaited.current = undefined;
    if (text) addToast(message(text));
    leave();
  };

  useGroupEvents((event) => {
    const { type, memberId, groupQueryResponse } = event;
    // An event for another group, or of a kind not awaited, remains for other screens.
    if (type !== awaited.current || groupQueryResponse.groupId !== id) return undefined;
    if (memberId !== getNabriId()) return undefined;
    if (type === "c") return () => finish("B9we9a");
    const outcome = outcomeOf(event);
    // The event is taken in any case, but an invitation still without an outcome neither shows a
    // text nor closes the page.
    return () => outcome && finish(outcome);
  });
  useMemberQueryEnd(id, () => {
    // Here the new member list itself is the sign, so the page closes without a text. A removal
    // waits for its event.
    if (awaited.current === "b") finish();
  });

  return async (request: MembersRequest, members: string[]) => {
    const isAnswerDue = awaited.current && last.current && Date.now() < last.current.until;
    // The selection is the same one until somebody is ticked or left out.
    if (isAnswerDue && last.current?.members === members) return;
    last.current = { members, until: Date.now() + LONGEST_WAIT };
    // Tells the two requests apart by the function itself: anything but the invitation function is
    // awaited as a removal. A wrapper around it would wait for the wrong letter.
    awaited.current = request === publishInviteGroupMemberRequest ? "b" : "c";
    // With nothing awaited, the same selection can be sent again without waiting out the five
    // seconds.
    if (!(await tellWhenOffline(request(sendPacket, id, members)))) awaited.current = undefined;
  };
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
