import { getChannelName } from "../body/channelName";
import { deleteCommand, delMessageInfo } from "../body/deletions";
import { ofKind, type MessageKind } from "../body/kinds";
import type { MessageBody } from "../body/messageBody";
import { getMessageBodyFromWithBody, type MessageWithBody } from "../body/messageWithBody";
import type { Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { toObjectId, type ObjectId } from "../database/objectId";
import type { Message, Roster } from "../database/rows";
import type { Store } from "../database/store";
import { flushRosterList } from "../rosters/flushRosters";
import { MessageSchema } from "../database/schemas";
import { delTempChatMessage } from "./uploads";
import { flushChatMessages } from "./chatWindow";

/** What an upload gives for a file. */
export interface UploadedFile {
  id?: string;
  url: string;
  urlSmall?: string;
  blurHash?: string;
}

type Uploaded = (item: MessageWithBody, file: UploadedFile) => MessageBody;

/** What is sent once its file is on the server; absent for what has no file. */
const uploaded: Record<MessageKind, Uploaded | undefined> = {
  P: ({ C, FH }, { url, urlSmall, blurHash }) => ({
    C,
    P: url,
    TN: urlSmall,
    BH: blurHash,
    FH: FH || undefined,
  }),
  V: ({ C }, { url, urlSmall, blurHash }) => ({ C, V: url, TN: urlSmall, BH: blurHash }),
  A: ({ C, L }, { url }) => ({ C, A: url, L: L || undefined }),
  T: undefined,
  L: undefined,
  R: undefined,
  B: undefined,
  U: undefined,
  M: undefined,
  S: undefined,
  W: undefined,
};

export const hasFile = ({ C }: MessageWithBody) => ofKind(uploaded, C) !== undefined;

/** The row of a shown message, after its upload or to be sent again. It is not stored here. */
export function chatFileMessageFromMessageAndMessageBody(
  item: MessageWithBody,
  file: UploadedFile | undefined,
  isWrittenNow: boolean,
  channel: string,
): Message {
  const body = (file && ofKind(uploaded, item.C)?.(item, file)) ?? getMessageBodyFromWithBody(item);
  return {
    id: toObjectId(item.id),
    createdTime: isWrittenNow ? new Date() : item.createdTime,
    channel,
    fromId: item.fromId,
    text: body.T,
    body: JSON.stringify(body),
    contentType: body.C ?? "",
    status: item.status,
  };
}

/** Stores a message; one that is stored stays as it is. */
export function saveMessageToRealm(message: Message): void {
  databaseCallback((database) => database.insert(MessageSchema.name, message));
}

/** The chat list must not go on showing what was removed. The chat keeps its place there. */
function previewNewest(database: Store, rosterId: string, type: string, removed: ObjectId): void {
  const chat = { rosterId, type, lastMessageId: removed };
  if (!database.exists("Roster", chat)) return;
  const [newest] = database.find(
    MessageSchema.name,
    { channel: getChannelName(rosterId, type), deleted: { not: true } },
    { order: { id: "descending" }, limit: 1 },
  );
  database.update("Roster", chat, {
    lastMessage: newest?.body ?? null,
    lastMessageId: newest?.id,
    lastMessageTime: newest?.createdTime,
  });
  void flushRosterList();
}

/** Deletes a message of the open chat, here and on the server, whether it is stored or uploading. */
export function deleteMessages(
  item: Pick<MessageWithBody, "id">,
  roster: Partial<Pick<Roster, "rosterId" | "type">>,
  publish: Publish,
): void {
  const id = toObjectId(item.id);
  delMessageInfo(id, publish);
  databaseCallback((database) =>
    database.write(() => {
      database.delete(MessageSchema.name, id);
      if (roster.rosterId) previewNewest(database, roster.rosterId, roster.type ?? "", id);
    }),
  );
  delTempChatMessage(id);
  void flushChatMessages(getChannelName(roster.rosterId ?? "", roster.type ?? ""));
}

export function delAllMessage(id: ObjectId, publish: Publish): void {
  delMessageInfo(toObjectId(id), publish);
}

/** Has the server forget a message that stays on the phone. */
export function delRemoteMessage(clientId: string, publish: Publish): void {
  void publish(deleteCommand(clientId));
}
