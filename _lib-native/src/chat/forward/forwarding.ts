import { getChannelName } from "../../messenger/body/channelName";
import { chatMessageFromChatDialogMessage } from "../../messenger/body/chatMessage";
import { MESSAGE_CATE_T, ofKind, type MessageKind } from "../../messenger/body/kinds";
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

type Item = TransferOption["messages"][number];
type Forward = (item: Item) => MessageBody[];

const asItIs: Forward = (item) => [getMessageBodyFromWithBody(item)];
/** A caption follows what it belongs to. */
const captioned =
  (forward: Forward): Forward =>
  (item) =>
    item.T ? [...forward(item), { C: MESSAGE_CATE_T, T: item.T }] : forward(item);

/** The messages that each kind goes on as. */
const forward: Record<MessageKind, Forward> = {
  T: asItIs,
  L: asItIs,
  // Each picture becomes a message of its own.
  P: captioned((item) =>
    item.P ? item.P.split(",").map((address) => ({ C: item.C, P: address })) : asItIs(item),
  ),
  V: captioned(asItIs),
  A: captioned(asItIs),
  R: asItIs,
  B: asItIs,
  U: asItIs,
  M: asItIs,
  S: asItIs,
  W: asItIs,
};

export const forwardedBodies = (messages: Item[]) =>
  messages.flatMap((item) => (ofKind(forward, item.C) ?? asItIs)(item));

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
