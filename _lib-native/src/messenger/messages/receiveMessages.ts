import { refreshCoins } from "../../wallet/refreshCoins";
import { getChannelName } from "../body/channelName";
import { chatMessageFromChatDialogMessage } from "../body/chatMessage";
import type { MessageBody } from "../body/messageBody";
import { eachReadable } from "../connection/eachReadable";
import type { Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { memberMessageResponseToMessageRealm } from "../database/rowConverters";
import type { Roster } from "../database/rows";
import { publishGroupQueryRequest } from "../groups/groupQueries";
import type { MemberMessageResponse, MemberMessageResponses } from "../protocol/packets.generated";
import { refreshRoster } from "../requests/refreshRoster";
import { flushChatMessages } from "./chatWindow";
import { followNotice } from "./notices";
import { showNews } from "./showNews";
import { storeMessages, withoutDeleted, type ReceivedMessage } from "./storeMessages";
import { noteGap } from "./syncGaps";

function read(messages: MemberMessageResponse[]): ReceivedMessage[] {
  const received: ReceivedMessage[] = [];
  eachReadable(messages, (message) => {
    received.push({ message, row: memberMessageResponseToMessageRealm(message) });
  });
  return received;
}

/** Has the server tell whose chat this is. */
function askForChat({ channelId, channelType }: MemberMessageResponse, publish: Publish): void {
  if (channelType === "G") void publishGroupQueryRequest(publish, 1, channelId);
  if (channelType === "P") refreshRoster(channelId, publish);
}

/** Stores a batch and shows it; without a database there is no result. */
function store(received: ReceivedMessage[]) {
  return databaseCallback((database) => {
    const stored = storeMessages(database, received);
    showNews(
      received.map(({ row }) => row.channel),
      stored.hasNews,
    );
    return stored;
  });
}

/**
 * Takes in messages that others, other phones of the member, or the member's own sending brought. Says
 * whether the phone has had them all before.
 */
export function receivedMemberMessageResponses(
  { memberMessageResponse }: Pick<MemberMessageResponses, "memberMessageResponse">,
  publish: Publish,
): boolean {
  let received = read(memberMessageResponse);
  const isReadable = received.length === memberMessageResponse.length;
  let stored: ReturnType<typeof store>;
  try {
    received = databaseCallback((database) => withoutDeleted(database, received)) ?? received;
    stored = store(received);
  } finally {
    if (!stored) noteGap();
  }
  let coinsMoved = false;
  eachReadable(received, (one) => {
    if (!stored?.chats.get(one.row.channel)?.[0]?.status) askForChat(one.message, publish);
    if (followNotice(one, publish, stored !== undefined)) coinsMoved = true;
  });
  // A packet that is given back, or that nobody has opened, returns its coins without a request.
  if (coinsMoved) void refreshCoins();
  return isReadable && stored?.isKnown === true;
}

/** Stores messages of the member without sending them. */
export async function publishMessageFromMessageBody(
  bodies: MessageBody[],
  roster: Roster,
): Promise<void> {
  databaseCallback((database) =>
    database.write(() => {
      for (const body of bodies) {
        database.insert("Message", chatMessageFromChatDialogMessage(body, roster));
      }
    }),
  );
  await flushChatMessages(getChannelName(roster.rosterId, roster.type));
}
