import { getChannelName } from "../messenger/body/channelName";
import type { Roster } from "../messenger/database/rows";
import { setChatInitial } from "../messenger/messages/chatWindow";
import type { GroupQueryResponse } from "../messenger/protocol/packets.generated";
import { navigate } from "../navigation/navigationRef";

/** Opens the chat with a person or group, at its newest messages. */
export function openChat({ id, rosterId, type }: Pick<Roster, "id" | "rosterId" | "type">): void {
  void setChatInitial(getChannelName(rosterId, type));
  navigate("Chat", { id });
}

/** Opens the chat of a group that the member has just come into. */
export const openNewGroup = ({ id, groupId }: Pick<GroupQueryResponse, "id" | "groupId">) =>
  openChat({ id, rosterId: groupId, type: "G" });
