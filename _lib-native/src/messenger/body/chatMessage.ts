import { getNabriId } from "../connection/mqttData";
import { newObjectId } from "../database/objectId";
import type { Message, Roster } from "../database/rows";
import { getChannelName } from "./channelName";
import type { MessageBody } from "./messageBody";

/** A new message of the member to a chat, not stored yet. */
export function chatMessageFromChatDialogMessage(
  body: MessageBody,
  roster: Pick<Roster, "rosterId" | "type">,
): Message;
export function chatMessageFromChatDialogMessage(
  body: MessageBody,
  roster: Pick<Roster, "rosterId" | "type"> | null | undefined,
): Message | undefined;
export function chatMessageFromChatDialogMessage(
  body: MessageBody,
  roster: Pick<Roster, "rosterId" | "type"> | null | undefined,
): Message | undefined {
  if (!roster) return undefined;
  return {
    id: newObjectId(),
    createdTime: new Date(),
    channel: getChannelName(roster.rosterId, roster.type),
    fromId: String(getNabriId() ?? ""),
    text: body.T,
    body: JSON.stringify(body),
    contentType: body.C ?? "",
  };
}
