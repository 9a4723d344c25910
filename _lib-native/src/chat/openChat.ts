import { getChannelName } from "../messenger/body/channelName";
import type { Roster } from "../messenger/database/rows";
import { setChatInitial } from "../messenger/messages/chatWindow";
import type { GroupQueryResponse } from "../messenger/protocol/packets.generated";
import { flushNewMessageCount, flushRosterList } from "../messenger/rosters/flushRosters";
import { rosterClearMessageCount } from "../messenger/rosters/rosterRows";
import { navigate } from "../navigation/navigationRef";

/** Opens the chat with a person or group, at its newest messages, which count as read. */
export function openChat({ id, rosterId, type }: Roster): void {
  rosterClearMessageCount(id);
  void setChatInitial(getChannelName(rosterId, type));
  navigate("Chat", { id });
  void flushRosterList();
  void flushNewMessageCount();
}

/** Opens the chat of a group that the member has just come into. */
export function openNewGroup({ id, groupId }: Pick<GroupQueryResponse, "id" | "groupId">): void {
  void setChatInitial(getChannelName(groupId, "G"));
  navigate("Chat", { id });
}
