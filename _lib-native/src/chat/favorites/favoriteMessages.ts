import { chatMessageFromChatDialogMessage } from "../../messenger/body/chatMessage";
import {
  MESSAGE_CATE_A,
  MESSAGE_CATE_P,
  MESSAGE_CATE_T,
  MESSAGE_CATE_V,
} from "../../messenger/body/kinds";
import type { MessageBody } from "../../messenger/body/messageBody";
import {
  convertDbMessageWithBody,
  type MessageWithBody,
} from "../../messenger/body/messageWithBody";
import { newObjectId } from "../../messenger/database/objectId";
import type { Favorite } from "./favoriteRequests";

/** A favourite as messages that can be forwarded. They belong to no chat yet. */
export function favoriteMessages(favorite: Favorite): MessageWithBody[] {
  const { favoriteType, textContent, imagesUrls, videoPosition, audioPosition } = favorite;
  const T = textContent ?? undefined;
  const bodies: MessageBody[] = [];
  if (favoriteType === "TEXT" && T) bodies.push({ C: MESSAGE_CATE_T, T });
  if (imagesUrls?.length) bodies.push({ C: MESSAGE_CATE_P, P: imagesUrls.join(","), T });
  if (videoPosition) bodies.push({ C: MESSAGE_CATE_V, V: videoPosition, T });
  if (audioPosition) {
    // The text of a voice message is its length, which is no text to send on.
    bodies.push({ C: MESSAGE_CATE_A, A: audioPosition, L: Number(T) || 0 });
  }
  const nobody = { rosterId: newObjectId(), type: "P" };
  const items = convertDbMessageWithBody(
    bodies.map((body) => chatMessageFromChatDialogMessage(body, nobody)),
  );
  return videoPosition ? items.map((item) => ({ ...item, video: videoPosition })) : items;
}
