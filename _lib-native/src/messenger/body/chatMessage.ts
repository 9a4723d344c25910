import { getNabriId } from "../connection/mqttData";
import { databaseCallback } from "../database/databaseCallback";
import { newObjectId, newObjectIdAbove, objectIdAhead } from "../database/objectId";
import type { Message, Roster } from "../database/rows";
import { getChannelName } from "./channelName";
import type { MessageBody } from "./messageBody";

const MONTH = 30 * 24 * 60 * 60;

/**
 * Messages stand in the order of their ids, which begin with the sender's clock. An answer has to stand
 * below what it answers, also where that came from a phone whose clock is ahead. An id from far ahead
 * does not count: with one, somebody could fix a chat's order for good.
 */
function idFor(channel: string) {
  const [newest] =
    databaseCallback((database) =>
      database.find(
        "Message",
        { channel, id: { before: objectIdAhead(MONTH) } },
        { only: ["id"], order: { id: "descending" }, limit: 1 },
      ),
    ) ?? [];
  return newest ? newObjectIdAbove(newest.id) : newObjectId();
}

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
  const channel = getChannelName(roster.rosterId, roster.type);
  return {
    id: idFor(channel),
    createdTime: new Date(),
    channel,
    fromId: String(getNabriId() ?? ""),
    text: body.T,
    body: JSON.stringify(body),
    contentType: body.C ?? "",
  };
}
