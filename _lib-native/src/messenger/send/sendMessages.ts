import { log } from "../../log/log";
import { failureText } from "../connection/failureText";
import type { Publish } from "../connection/publish";
import { messageRealmToMessage } from "../database/rowConverters";
import type { Message, Roster } from "../database/rows";
import { flushChatMessages } from "../messages/chatWindow";
import { saveMessageToRealm } from "../messages/messageStorage";
import { delTempChatMessage } from "../messages/uploads";
import { sendMessageStatus } from "../requests/sendMessageStatus";
import { SENDING } from "./sendStates";
import { findMessageById, updateFailureMessage } from "./sentMessages";

const CHECK_INTERVAL = 5000;
const RESENDS = 3;
const SECONDS_TO_TIMEOUT = 30;

/** Stores a message that is ready, shows it and sends it. */
export function executeSend(
  row: Message | undefined,
  roster: Roster | undefined,
  channel: string | undefined,
  publish: Publish | undefined,
  fromTemporary: boolean,
): void {
  if (!row || !roster || !channel || !publish) return;
  const message = { ...row, sendTime: new Date(), status: SENDING };
  try {
    saveMessageToRealm(message);
  } catch (failure) {
    // It goes out all the same, and the server's copy brings it back: it may announce paid coins.
    log.error("database", "消息保存失败", failureText(failure));
  }
  onSend(message, roster, channel, publish);
  if (fromTemporary) delTempChatMessage(message.id);
  void flushChatMessages(channel);
}

/**
 * Sends a stored message, and sends it again while the server has not confirmed it. The copies carry
 * one client id, so the server keeps only the first.
 */
export function onSend(row: Message, roster: Roster, channel: string, publish: Publish): void {
  if (!sendMessageStatus(roster)) return;
  const packet = { memberMessageRequest: messageRealmToMessage(row) };
  void publish(packet);

  let resends = RESENDS;
  const timer = setInterval(() => {
    const stored = findMessageById(row.id);
    if (!stored || stored.deleted) {
      clearInterval(timer);
      return;
    }
    if (!stored.serverId && resends > 0) void publish(packet);
    resends -= 1;
    if (!stored.serverId && !isTimedOut(stored)) return;
    clearInterval(timer);
    updateFailureMessage(row.id);
    void flushChatMessages(channel);
  }, CHECK_INTERVAL);
}

/** More than 30 whole seconds have passed since the last attempt. */
export const isTimedOut = ({ sendTime }: Pick<Message, "sendTime">): boolean =>
  Math.trunc((Date.now() - (sendTime?.getTime() ?? 0)) / 1000) > SECONDS_TO_TIMEOUT;
