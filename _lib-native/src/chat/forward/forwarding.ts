import { getChannelName } from "../../messenger/body/channelName";
import { chatMessageFromChatDialogMessage } from "../../messenger/body/chatMessage";
import {
  MESSAGE_CATE_B,
  MESSAGE_CATE_M,
  MESSAGE_CATE_P,
  MESSAGE_CATE_T,
  MESSAGE_CATE_U,
  MESSAGE_CATE_W,
} from "../../messenger/body/kinds";
import type { MessageBody } from "../../messenger/body/messageBody";
import {
  getMessageBodyFromWithBody,
  type MessageWithBody,
} from "../../messenger/body/messageWithBody";
import { publish } from "../../messenger/connection/publish";
import type { Roster } from "../../messenger/database/rows";
import { sendMessageStatus } from "../../messenger/requests/sendMessageStatus";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { executeSend } from "../../messenger/send/sendMessages";

/** What somebody wants to send on. */
export interface TransferOption {
  transferTarget: "MESSAGE";
  /** Messages of a chat, or made for this: `{ C: "W", T: id }` for a short video. */
  messages: Partial<MessageWithBody>[];
}

/** The `T` of these is what they are about, and no caption. */
const withoutCaption: unknown[] = [
  MESSAGE_CATE_T,
  MESSAGE_CATE_M,
  MESSAGE_CATE_W,
  MESSAGE_CATE_B,
  MESSAGE_CATE_U,
];

/** Each picture becomes a message of its own, and a caption follows what it belongs to. */
function bodiesOf(item: Partial<MessageWithBody>): MessageBody[] {
  const { C, P, T } = item;
  const bodies: MessageBody[] =
    C === MESSAGE_CATE_P && P
      ? P.split(",").map((address) => ({ C, P: address }))
      : [getMessageBodyFromWithBody(item)];
  const hasCaption = !!T && !withoutCaption.includes(C);
  return hasCaption ? [...bodies, { C: MESSAGE_CATE_T, T }] : bodies;
}

export const forwardedBodies = (messages: TransferOption["messages"]) => messages.flatMap(bodiesOf);

/** Sends the same to several chats, one chat after the other, with a few words in front if there are any. */
export function sendToChats(chats: Roster[], leaveMessage: string, bodies: MessageBody[]): void {
  const all = leaveMessage ? [{ C: MESSAGE_CATE_T, T: leaveMessage }, ...bodies] : bodies;
  for (const chosen of chats) {
    // Friends and groups may have been lost since they were chosen.
    const chat = queryRosterItemByRosterId(chosen.rosterId, chosen.type);
    if (!chat || !sendMessageStatus(chat)) continue;
    const channel = getChannelName(chat.rosterId, chat.type);
    for (const body of all) {
      executeSend(chatMessageFromChatDialogMessage(body, chat), chat, channel, publish, false);
    }
  }
}
