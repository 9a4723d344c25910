import { ownText } from "../../i18n/ownTexts";
import { ofKind, type MessageKind } from "./kinds";
import { getMessageBodyFromBody } from "./messageBody";

/** How the chat list names what was said; `true` for what speaks for itself. */
const names = {
  T: true,
  L: true,
  S: true,
  P: "chatPicture",
  V: "chatVideo",
  A: "chatVoice",
  R: "chatRedPacket",
  B: "chatGroupCard",
  U: "chatPersonCard",
  M: "chatProduct",
  W: "chatShortVideo",
} as const satisfies Record<MessageKind, unknown>;

/** The one line under a chat's name that tells what was last said. */
export function getLastMessageTitle(lastMessage: string | null | undefined): string {
  if (!lastMessage) return "";
  const body = getMessageBodyFromBody(lastMessage);
  const name = ofKind<(typeof names)[MessageKind]>(names, String(body?.C ?? ""));
  return name === true ? String(body?.T ?? "") : ownText(name ?? "chatUnknown");
}
