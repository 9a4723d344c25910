/*
 * Sends the messages from the route's option on to chats, in one of two modes. At first a tap on a
 * chat chooses it and opens the dialog at once; in the other mode chats are ticked and the header
 * button opens it. Both modes share the selection and the same SendDialog, which shows the
 * receivers and a preview of the messages. Sending turns the messages into bodies, hands them to
 * sendToChats and leaves the screen.
 */
import { useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { createElement, useState, type ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, useTheme } from "react-native-paper";

import { RosterPicture } from "../../components/RosterPicture";
import { Spinner } from "../../components/Spinner";
import { AuthWrapper } from "../../guards/AuthWrapper";
import { message } from "../../i18n/texts";
import { ofKind, type MessageKind } from "../../messenger/body/kinds";
import type { Roster } from "../../messenger/database/rows";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { flushRosterFilterListQuery } from "../../messenger/rosters/flushRosters";
import { useRosterFilterList } from "../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import { substrText } from "../kinds/shorten";
import { PeopleList } from "../people/PeopleList";
import { PersonRow } from "../people/PersonRow";
import { SearchField } from "../people/SearchField";
import { useHeaderButton } from "../useHeaderButton";
import { forwardedBodies, sendToChats, type TransferOption } from "./forwarding";
import { RosterItem } from "./RosterItem";
import { SendDialog } from "./SendDialog";

/**
 * A string, since it is compared with rosterId by !==; as a number it would match no chat and
 * filter nothing out.
 */
const SYSTEM = "-1";

/** Sends messages on to one chat, or to several. */
export function TransferRosterScreen() {
  // Called outside both wrappers, so it runs whatever they draw.
  useLeaveWithMember();
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <TransferRoster />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default TransferRosterScreen;

function TransferRoster() {
  const { option } = (useRoute().params ?? {}) as { option?: TransferOption };
  // A route opened without an option counts as one with no messages.
  const messages = option?.messages ?? [];
  const { leave } = useOwnPlace();
  const [search, setSearch] = useState("");
  const [severalAllowed, setSeveralAllowed] = useState(false);
  const [selected, setSelected] = useState<Roster[]>([]);
  const [asks, setAsks] = useState(false);
  const { data: chats } = useRosterFilterList(search);
  const canSend = severalAllowed && selected.length > 0;

  // The selection is emptied with each change, so nothing chosen in one mode carries over into the
  // other.
  const changeMode = () => {
    setSelected([]);
    setSeveralAllowed(!severalAllowed);
  };
  // One button does three things. In the first mode it allows several chats; with several allowed
  // and none ticked it leads back; with two ticked it ends in "(2)" and opens the dialog. The way
  // back therefore returns once the last tick is taken off.
  useHeaderButton(
    message(severalAllowed ? "F4DYCM" : "cp/TVG"),
    canSend
      ? `${message("yFzc9v")}(${selected.length})`
      : message(severalAllowed ? "9dYQ68" : "9x+RMp"),
    canSend ? () => setAsks(true) : changeMode,
  );

  // Replaces the selection instead of adding to it, so this mode has one receiver at most.
  const checkOne = (chat: Roster) => {
    setSelected([chat]);
    setAsks(true);
  };
  // In the first mode the choice was made by the very tap that opened the dialog, so a cancel
  // undoes it. Ticks are kept, as the member may only want to change a few of them.
  const cancel = () => {
    setAsks(false);
    if (!severalAllowed) setSelected([]);
  };
  // The selection is read here as it stands, including chats that the present search does not
  // show.
  const send = (leaveMessage: string) => {
    if (messages.length) sendToChats(selected, leaveMessage, forwardedBodies(messages));
    setAsks(false);
    leave();
  };

  if (!chats) return <Spinner size="large" style={styles.loading} />;
  // Only chats with status "A" are offered, and the one with the SYSTEM id is left out. Unlike the
  // card's picker, this one offers the receivers without regard to who knows the content.
  return (
    <View style={styles.screen}>
      <SearchField
        value={search}
        placeholder={message("ZMHkGm")}
        onChange={setSearch}
        onSearch={() => search && void flushRosterFilterListQuery(search)}
      />
      <PeopleList
        people={chats.filter(({ rosterId, status }) => rosterId !== SYSTEM && status === "A")}
        row={(chat) =>
          severalAllowed ? (
            <RosterItem item={chat} hasCheckBox selected={selected} callback={setSelected} />
          ) : (
            <PersonRow
              title={getRosterTitle(chat)}
              name={getRosterTitle(chat)}
              avatar={chat.avatar}
              onPress={() => checkOne(chat)}
            />
          )
        }
      />
      <SendDialog visible={asks} title={message("Kzq1A8")} onCancel={cancel} onSend={send}>
        <View style={styles.wrapping}>
          {selected.map((chat) => (
            <RosterPicture
              key={chat.id}
              size={34}
              avatar={chat.avatar}
              name={getRosterTitle(chat)}
            />
          ))}
        </View>
        {messages.map((item, place) => (
          <Preview key={place} item={item} />
        ))}
      </SendDialog>
    </View>
  );
}

/**
 * Taken from the option's own type, so the previews follow when the messages change their shape.
 */
type Item = TransferOption["messages"][number];

/**
 * Returns a component, not an element, because the colour comes from a hook. It is called while
 * the table below is built; called during a drawing, it would make a new component type each time
 * and mount the icon afresh.
 */
const symbol = (source: string) =>
  function Symbol() {
    const { colors } = useTheme();
    return <Icon source={source} size={32} color={colors.primary} />;
  };

/**
 * P holds the addresses joined by commas: "a,b" gives two thumbnails. The place serves as key,
 * since the same address may come twice.
 */
const Pictures = ({ P }: Item) => (
  <View style={styles.wrapping}>
    {P?.split(",").map((uri, place) => (
      <Image key={place} source={{ uri }} style={styles.thumbnail} />
    ))}
  </View>
);

/** How the last look shows what goes out; cards and links go unseen. */
const previews: Record<MessageKind, ComponentType<Item> | undefined> = {
  T: ({ T }) => <Text variant="bodyMedium">{substrText(T, 100)}</Text>,
  P: Pictures,
  V: symbol("video"),
  A: symbol("volume-high"),
  L: undefined,
  R: undefined,
  B: undefined,
  U: undefined,
  M: undefined,
  S: undefined,
  W: undefined,
};

/**
 * The kind picks the component, and the message's fields become its props, which is why the
 * previews read T or P directly. A kind set to undefined in the table draws nothing, though its
 * message is still sent.
 */
function Preview({ item }: { item: Item }) {
  const preview = ofKind(previews, item.C);
  return preview ? createElement(preview, item) : null;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { flex: 1 },
  wrapping: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  thumbnail: { width: 32, height: 32, borderRadius: 4 },
});
