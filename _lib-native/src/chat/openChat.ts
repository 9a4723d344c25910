import { getChannelName } from "../messenger/body/channelName";
import type { Roster } from "../messenger/database/rows";
import { setChatInitial } from "../messenger/messages/chatWindow";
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
