/*
 * Lets the member tick chats and send them the card of one person or group, named by the route's
 * id and type. The card's row, the group's members and the chats that match the search come from
 * separate queries, and the chats offered are worked out from all three at each drawing. The
 * header button opens SendDialog, whose send hands the card and the few words to sendToChats and
 * then leaves the screen.
 */
import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import { MESSAGE_CATE_B, MESSAGE_CATE_U } from "../../messenger/body/kinds";
import type { Roster } from "../../messenger/database/rows";
import { useGroupMembers } from "../../messenger/groups/groupMembers";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { flushRosterFilterListQuery } from "../../messenger/rosters/flushRosters";
import {
  useRosterFilterList,
  useRosterItemByRosterId,
} from "../../messenger/rosters/rosterQueries";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import { GroupBusinessCardScreen } from "../kinds/GroupBusinessCardScreen";
import { SearchField } from "../people/SearchField";
import { useHeaderButton } from "../useHeaderButton";
import { sendToChats } from "./forwarding";
import { RosterList } from "./RosterList";
import { RosterViewBusinessCard } from "./RosterViewBusinessCard";
import { SendDialog } from "./SendDialog";

/** Sends the card of a person or of a group to any number of chats. */
export function GroupRosters() {
  // Stands outside the wrapper, so it runs whatever the wrapper draws.
  useLeaveWithMember();
  return (
    <DatabaseWrapper>
      <CardPicker />
    </DatabaseWrapper>
  );
}

export default GroupRosters;

function CardPicker() {
  // Only "G" makes it a group; a route without a type is treated as a person's.
  const { id, type } = (useRoute().params ?? {}) as { id?: string; type?: "P" | "G" };
  const isGroup = type === "G";
  const card = useRosterItemByRosterId(id, type, !!id).data;
  // The second argument is true only for a group whose own row is there. For a person the members
  // go unused, as the id alone says who knows the card.
  const members = useGroupMembers(id, isGroup && !!card).data;
  const [search, setSearch] = useState("");
  // Still every chat that matches the search; candidates narrows them below. With the card of
  // person "7", the chats with "7" and "-1" drop out while all groups stay. With a group's card
  // its members drop out, but the group itself is still offered.
  const { data: chats } = useRosterFilterList(search);
  // Holds whole rows and is not touched by a new search: a chat ticked earlier stays chosen, and
  // counted in the header, while the list does not show it.
  const [selected, setSelected] = useState<Roster[]>([]);
  const [asks, setAsks] = useState(false);
  const { leave } = useOwnPlace();

  useHeaderButton(message("F4DYCM"), `${message("yFzc9v")}(${selected.length})`, () => {
    if (selected.length) setAsks(true);
  });

  // A group's card is of no use to whoever is in the group, and a person's to that person.
  const knowing = isGroup ? members?.map(({ memberId }) => memberId) : [id];
  // A group has at least the member: until its people have arrived, nobody counts as a stranger.
  const candidates = chats?.filter(
    ({ type: kind, rosterId }) =>
      kind === "G" || (Number(rosterId) > 0 && !!knowing?.length && !knowing.includes(rosterId)),
  );

  // The card travels as its kind and the rosterId, without name or picture.
  const send = (leaveMessage: string) => {
    if (card) {
      const C = isGroup ? MESSAGE_CATE_B : MESSAGE_CATE_U;
      sendToChats(selected, leaveMessage, [{ C, T: card.rosterId }]);
    }
    setAsks(false);
    leave();
  };

  return (
    <View style={styles.screen}>
      <SearchField
        value={search}
        placeholder={message("ZMHkGm")}
        onChange={setSearch}
        onSearch={() => search && void flushRosterFilterListQuery(search)}
      />
      {!chats && <Spinner size="large" style={styles.screen} />}
      <RosterList members={candidates} selected={selected} callback={setSelected} />
      <SendDialog
        visible={asks}
        title={message(isGroup ? "FhBQu5" : "J7eRZy")}
        onCancel={() => setAsks(false)}
        onSend={send}
      >
        {isGroup ? (
          <GroupBusinessCardScreen group={card ?? undefined} />
        ) : (
          <RosterViewBusinessCard rosterId={card?.rosterId} />
        )}
      </SendDialog>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
