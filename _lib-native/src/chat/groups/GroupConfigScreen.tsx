/*
 * Edits one text of a group and closes when the change is confirmed. The route's type picks an
 * entry from a table, which supplies the labels, the stored text, the sending function and the
 * letter of the confirming event. What the member types lies over the stored text until the screen
 * goes. Saving only sends; the screen leaves when the group event with the right letter, member
 * and group comes in.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import { useLayoutEffect, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { TextInput } from "react-native-paper";

import { Button } from "../../components/Button";
import { FormScroll } from "../../components/FormScroll";
import { AuthWrapper } from "../../guards/AuthWrapper";
import { message, type MessageId } from "../../i18n/texts";
import { getNabriId, useNabriId } from "../../messenger/connection/mqttData";
import { sendPacket, type Publish } from "../../messenger/connection/publish";
import type { GroupMembership, Roster } from "../../messenger/database/rows";
import {
  publishUpdateGroupBulletin,
  publishUpdateGroupNick,
  publishUpdateGroupSubject,
} from "../../messenger/groups/groupCommands";
import { useGroupMemberOne } from "../../messenger/groups/groupMembers";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useGroupEvents } from "../groupEvents";
import { tellWhenOffline } from "../tellWhenOffline";

export type GroupText = "updateSubject" | "updateBulletin" | "updateNick";

interface Editor {
  title: MessageId;
  label: MessageId;
  placeholder: MessageId;
  /** The letter of the event that tells of the change. */
  event: string;
  /**
   * Takes both rows, since the subject and the announcement belong to the group and the nickname
   * to the membership. Undefined while the row is not there.
   */
  stored: (group?: Roster | null, membership?: GroupMembership | null) => string | undefined;
  publish: (send: Publish, groupId: string, text: string) => Promise<unknown>;
}

const editors: Record<GroupText, Editor> = {
  updateSubject: {
    title: "c59Mde",
    label: "hNFZVt",
    placeholder: "GQGaDH",
    event: "e",
    stored: (group) => group?.subject,
    publish: publishUpdateGroupSubject,
  },
  updateBulletin: {
    title: "Z9b/2e",
    label: "x5hnK+",
    placeholder: "DUyqSK",
    event: "f",
    stored: (group) => group?.bulletin,
    publish: publishUpdateGroupBulletin,
  },
  updateNick: {
    title: "T/g0vq",
    label: "SJr9W6",
    placeholder: "2nkXFJ",
    event: "g",
    // The nickname is the member's own for this group, so the group row is passed over.
    stored: (_, membership) => membership?.groupNick,
    publish: publishUpdateGroupNick,
  },
};

export function GroupConfigScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <GroupConfig />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default GroupConfigScreen;

/** Changes one text: the group's subject, its announcement, or what the member is called there. */
export function GroupConfig() {
  const { id = "", type = "updateSubject" } = (useRoute().params ?? {}) as {
    id?: string;
    type?: GroupText;
  };
  const { title, label, placeholder, event: letter, stored, publish } = editors[type];
  const ownId = useNabriId();
  const group = useRosterItemByRosterId(id, "G", !!id).data;
  const membership = useGroupMemberOne(id, ownId, !!id && !!ownId).data;
  // Undefined means untouched, and the field follows the stored text. An empty string is a text
  // that the member has cleared, and `??` lets it stand instead of bringing the stored one back.
  const [typed, setTyped] = useState<string>();
  const text = typed ?? stored(group, membership) ?? "";
  const isBulletin = type === "updateBulletin";
  // The announcement is for the owner and admins; others can read it, but get no button.
  const mayEdit = !isBulletin || group?.ownerId === ownId || !!membership?.isAdmin;
  // Sent before the text of now is there, the empty field would wipe it.
  const isStoredKnown = type === "updateNick" ? !!membership?.subscribe : !!group?.status;

  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title: message(title) }), [navigation, title]);

  const { leave } = useOwnPlace();
  // An event may have waited in its cell since before this screen opened. Without this flag, an
  // older change of the same text would close the screen at once.
  const hasAsked = useRef(false);
  useGroupEvents(({ type: kind, memberId, groupQueryResponse: { groupId } }) => {
    // Other members' changes arrive with the same letter, so the member and the group have to
    // match too.
    const isAnswer = kind === letter && memberId === getNabriId() && groupId === id;
    return isAnswer && hasAsked.current ? leave : undefined;
  });
  const save = async () => {
    // Set ahead of the sending, as the answer may come before the await is over. It is taken back
    // if the request did not get out.
    hasAsked.current = true;
    if (!(await tellWhenOffline(publish(sendPacket, id, text)))) hasAsked.current = false;
  };

  return (
    <FormScroll contentContainerStyle={styles.page}>
      <TextInput
        mode="outlined"
        label={message(label)}
        placeholder={message(placeholder)}
        accessibilityLabel={message(label)}
        value={text}
        onChangeText={setTyped}
        multiline={isBulletin}
        maxLength={isBulletin ? 300 : undefined}
        editable={mayEdit}
        style={isBulletin && styles.bulletin}
      />
      {mayEdit && (
        <Button
          mode="contained"
          disabled={typed === undefined && !isStoredKnown}
          onPress={() => void save()}
        >
          {message("6Ql6i3")}
        </Button>
      )}
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  bulletin: { height: 200 },
});
