import { flushUseChatWallet } from "../../wallet/flushRedPackets";
import { getMessageBodyFromBody, type GroupReviewBody } from "../body/messageBody";
import { getNabriId } from "../connection/mqttData";
import type { Publish } from "../connection/publish";
import type { ObjectId } from "../database/objectId";
import { subscribeRoster } from "../requests/subscribeRoster";
import { saveOrUpdateGroupMemberSubscribe } from "./groupReviews";
import { delRemoteMessage } from "./messageStorage";
import { isChatNotice, type ReceivedMessage } from "./storeMessages";

function takeGroupReview(id: ObjectId, body: GroupReviewBody, publish: Publish): void {
  const groupId = String(body.gId ?? "");
  saveOrUpdateGroupMemberSubscribe(
    id,
    publish,
    body.authResult,
    String(body.mIds ?? "").split(","),
    {
      id: "",
      groupId,
      subject: String(body.gSubject ?? ""),
      type: String(body.gType ?? ""),
      createdTime: String(body.gCTime ?? ""),
      lastModifiedTime: String(body.gLastTime ?? ""),
      ownerId: "",
      role: "",
      status: "",
      subscribe: "",
    },
    groupId,
  );
}

/**
 * Does what a notice asks for. The server forgets a notice that was taken in, so nothing that must be
 * stored is taken in without a database. Says whether it tells of a red packet.
 */
export function followNotice(
  received: ReceivedMessage,
  publish: Publish,
  hasDatabase: boolean,
): boolean {
  const { message, row } = received;
  const { channelType, channelId, toId } = message;
  // Not the id that the sender names, which may be that of another's message.
  const { id } = row;
  const isInChat = isChatNotice(received);
  if (channelType !== "S" && !isInChat) return false;
  const body = getMessageBodyFromBody(message.body);
  if (!body) return false;
  if (isInChat) {
    if (body.I) void flushUseChatWallet(String(body.I));
    if (hasDatabase) delRemoteMessage(id, publish);
    return !!body.I;
  }
  if (hasDatabase && body.T === "subscriptions" && toId === getNabriId()) {
    subscribeRoster(channelId, id, body.L, publish);
  } else if (hasDatabase && body.T === "group_review") {
    takeGroupReview(id, body, publish);
  }
  return false;
}
