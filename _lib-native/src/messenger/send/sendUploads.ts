import { message } from "../../i18n/texts";
import { parseJson } from "../../json/parseJson";
import type { PendingMediaItem, UploadParams } from "../../media/attachment";
import { uploadAttachment } from "../../media/attachmentUploads";
import { navigationRef } from "../../navigation/navigationRef";
import { addToast } from "../../toast/toast";
import { getChannelName } from "../body/channelName";
import { chatMessageFromChatDialogMessage } from "../body/chatMessage";
import { deletionId } from "../body/deletions";
import { convertDbMessageWithBody, type MessageWithBody } from "../body/messageWithBody";
import { getNabriId } from "../connection/mqttData";
import { publish, type Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import type { Roster } from "../database/rows";
import { DeletionSchema } from "../database/schemas";
import { flushChatMessages } from "../messages/chatWindow";
import { chatFileMessageFromMessageAndMessageBody, hasFile } from "../messages/messageStorage";
import { addTempChatMessage, uploadFailed } from "../messages/uploads";
import { sendMessageStatus } from "../requests/sendMessageStatus";
import { queryRosterItemByRosterId } from "../rosters/rosterRows";
import { executeSend, onSend } from "./sendMessages";
import { UPLOADFAIL, UPLOADING } from "./sendStates";
import { findMessageById, updateSendAgainMessage } from "./sentMessages";

/** Sends pictures, videos or a recording. Each shows at once and is sent when its upload ends. */
export async function sendUploadMessage(
  media: PendingMediaItem[],
  roster: Roster | undefined,
): Promise<void> {
  if (!roster || !sendMessageStatus(roster)) return;
  const items = convertDbMessageWithBody(
    media.map((one) => ({ ...chatMessageFromChatDialogMessage(one, roster), status: UPLOADING })),
  );
  addTempChatMessage(items);
  const channel = getChannelName(roster.rosterId, roster.type);
  for (const item of items) void executeUploadOrSend(item, roster, channel, publish);
}

const isDeleted = ({ id, fromId }: MessageWithBody) =>
  databaseCallback((database) =>
    // One that was stored by an earlier try is remembered with its sender.
    database.exists(DeletionSchema.name, { id: { in: [id, deletionId(id, fromId)] } }),
  ) ?? false;

/** Whether the chat is in front, where a failed upload shows by itself. */
function isOnShow(chat: Roster): boolean {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return route?.name === "Chat" && (route.params as { id?: unknown } | undefined)?.id === chat.id;
}

export async function executeUploadOrSend(
  item: MessageWithBody,
  roster: Roster,
  channel: string,
  send: Publish,
): Promise<void> {
  const params = parseJson<UploadParams | undefined>(item.T, undefined);
  const file = params && (await uploadAttachment(params).catch(() => undefined));
  // Meanwhile the phone may have passed to another member, or the message may be unwanted.
  if (item.fromId !== getNabriId() || isDeleted(item)) return;
  if (file?.url) {
    const uploaded = { ...file, url: file.url };
    const row = chatFileMessageFromMessageAndMessageBody(item, uploaded, false, channel);
    // A long upload may end after the person was black-listed.
    const to = queryRosterItemByRosterId(roster.rosterId, roster.type) ?? roster;
    executeSend(row, to, channel, send, true);
  } else if (!findMessageById(item.id)) {
    uploadFailed(item.id);
    // Whoever is elsewhere by now would not learn that it failed.
    if (!isOnShow(roster)) addToast(message("yigiIN"));
  }
}

/** The member has another try at a message that failed. */
export async function sendAgainFailedMessage(
  failed: MessageWithBody | undefined,
  roster: Roster | undefined,
  channel: string | undefined,
  send: Publish,
): Promise<void> {
  if (!failed || !roster || !channel) return;
  if (hasFile(failed) && failed.status === UPLOADFAIL) {
    await executeUploadOrSend(failed, roster, channel, send);
    return;
  }
  updateSendAgainMessage(failed.id);
  await flushChatMessages(channel);
  const row = chatFileMessageFromMessageAndMessageBody(failed, undefined, false, channel);
  onSend(row, roster, channel, send);
}
