import { ownText } from "../../i18n/ownTexts";
import { getMessageBodyFromBody } from "./messageBody";

const kinds = {
  P: "chatPicture",
  V: "chatVideo",
  A: "chatVoice",
  R: "chatRedPacket",
  B: "chatGroupCard",
  U: "chatPersonCard",
  M: "chatProduct",
  W: "chatShortVideo",
} as const;

const isKind = (kind: string): kind is keyof typeof kinds => Object.hasOwn(kinds, kind);

/** The one line under a chat's name that tells what was last said. */
export function getLastMessageTitle(lastMessage: string | null | undefined): string {
  if (!lastMessage) return "";
  const body = getMessageBodyFromBody(lastMessage);
  const kind = String(body?.C ?? "");
  if (isKind(kind)) return ownText(kinds[kind]);
  return ["T", "L", "S"].includes(kind) ? String(body?.T ?? "") : ownText("chatUnknown");
}
