/*
 * Turns the route's `id` into a stored roster and shows its chat. The outer component keeps the
 * typed text and puts the guards around the rest; within them the roster is looked up, and only
 * then is the shared chat window set to its channel. Messages and header are drawn side by side
 * from the same roster.
 */
import { useRoute } from "@react-navigation/native";
import { atom, useAtomValue } from "jotai";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";

import { cells } from "../../cells/cells";
import { NotFoundScreen } from "../../components/NotFoundScreen";
import { AuthWrapper } from "../../guards/AuthWrapper";
import { getChannelName } from "../../messenger/body/channelName";
import { isObjectId } from "../../messenger/database/objectId";
import type { Roster } from "../../messenger/database/rows";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { chatAtom, setChat } from "../../messenger/messages/chatWindow";
import { useRosterItem } from "../../messenger/rosters/rosterQueries";
import { KeepTypedText } from "../composer/typedText";
import { ChatDialog } from "./ChatDialog";
import { ChatDialogRosterContext } from "./chatDialogRoster";
import { ChatNavigation } from "./ChatNavigation";
import { useAbsentMember } from "./useAbsentMember";

/** The conversation with one person or group: the one that the route's `id` names. */
export function ChatScreen() {
  // `member` keeps the last known id while `isAbsent` holds. The key below therefore stays the
  // same, and the text outlives the chat, which is taken away until the member is back.
  const { member, isAbsent } = useAbsentMember();
  const { id } = (useRoute().params ?? {}) as { id?: unknown };
  return (
    // Another chat begins anew: what was typed here must not go there.
    <KeepTypedText key={`${String(member)} ${String(id)}`}>
      {!isAbsent && (
        <AuthWrapper>
          <DatabaseWrapper>
            <OpenChat />
          </DatabaseWrapper>
        </AuthWrapper>
      )}
    </KeepTypedText>
  );
}

export default ChatScreen;

function OpenChat() {
  const { id } = (useRoute().params ?? {}) as { id?: unknown };
  // Anything but an object id becomes undefined and is not looked up. Lower case makes both
  // spellings of an id ask for the same row.
  const rowId = isObjectId(id) ? id.toLowerCase() : undefined;
  const { data: roster, isPending } = useRosterItem(rowId, !!rowId);

  // Must come before the check of `isPending`: a disabled query without data stays pending, and
  // the page would stay blank.
  if (!rowId) return <NotFoundScreen />;
  if (isPending) return null;
  if (!roster) return <NotFoundScreen />;
  return (
    <ChatDialogRosterContext value={roster}>
      <ChatComponent roster={roster} />
    </ChatDialogRosterContext>
  );
}

/**
 * Carries the window's `loading` flag. Derived as its own atom, it redraws the chat only when the
 * flag changes, not with every change of `chatAtom`.
 */
const isEmptyAtom = atom((get) => get(chatAtom).loading);

function ChatComponent({ roster }: { roster: Roster }) {
  const channel = getChannelName(roster.rosterId, roster.type);

  const isEmpty = useAtomValue(isEmptyAtom);

  useEffect(() => {
    void setChat(channel);
  }, [channel]);
  // Opened again, from a page above it, the chat stays the same screen, and its window begins anew.
  useEffect(() => {
    // `isEmpty` is from the last render, and the effect above may have set the chat since. Reading
    // the atom once more avoids setting the same channel twice.
    if (isEmpty && cells.get(isEmptyAtom)) void setChat(channel);
  }, [channel, isEmpty]);

  return (
    <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
      <ChatDialog roster={roster} />
      <ChatNavigation roster={roster} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
