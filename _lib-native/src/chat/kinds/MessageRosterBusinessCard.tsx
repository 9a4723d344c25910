/*
 * Draws a recommended person as a card and opens that person's page on a press. The message only
 * supplies an id; `RosterViewBusinessCard` gets the same id that the page does.
 */
import { Pressable } from "react-native";

import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { publish } from "../../messenger/connection/publish";
import { refreshRoster } from "../../messenger/requests/refreshRoster";
import { navigate } from "../../navigation/navigationRef";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";
import { RosterViewBusinessCard } from "../forward/RosterViewBusinessCard";

export const MessageRosterBusinessCard = ({ item }: { item: MessageWithBody }) => (
  <RosterBusinessCard chatMessage={item} />
);

/** A person whom somebody recommends. */
export function RosterBusinessCard({ chatMessage }: { chatMessage: MessageWithBody }) {
  const openMenu = useBubbleContextMenu();
  // `U` is read only when `T` is null or undefined; an empty `T` would be kept.
  const id = chatMessage.T ?? chatMessage.U;

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => {
        // Asked for before the page opens, and not waited for, so navigation is never held up.
        refreshRoster(id, publish);
        navigate("ChatFriendInfo", { friendUserId: id });
      }}
      onLongPress={() => openMenu(chatMessage)}
    >
      <RosterViewBusinessCard rosterId={id} />
    </Pressable>
  );
}
