import {
  FH_COPY,
  FH_EXPOSE,
  FH_FAVORITE,
  FH_FORWARD,
  FH_REMOVE,
  ofKind,
  type MessageKind,
} from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { isSystemAccount } from "../../messenger/connection/systemAccount";
import { UPLOADFAIL, UPLOADING } from "../../messenger/send/sendStates";
import type { NewFavorite } from "../favorites/favoriteRequests";
import { pictureAddresses } from "../kinds/pictureAddresses";

const unknownTexts = ["[Unknown Message]", "[ข้อความที่ไม่รู้จัก]"];

const harmless = [FH_FORWARD, FH_FAVORITE, FH_REMOVE];
const all = [...harmless, FH_EXPOSE];

const always = (...actions: string[]) => ({ fromSystem: actions, fromOthers: actions });

/** What each kind offers: from the system's own accounts, and from anybody else. */
const offers: Record<MessageKind, { fromSystem: string[]; fromOthers: string[] }> = {
  T: always(FH_COPY, ...all),
  L: always(FH_REMOVE, FH_EXPOSE),
  P: { fromSystem: harmless, fromOthers: all },
  V: { fromSystem: harmless, fromOthers: all },
  A: always(...harmless),
  R: always(FH_REMOVE),
  B: { fromSystem: harmless, fromOthers: [FH_REMOVE] },
  U: { fromSystem: harmless, fromOthers: [FH_REMOVE] },
  M: { fromSystem: harmless, fromOthers: all },
  S: always(),
  W: always(FH_FORWARD, FH_REMOVE),
};

type Item = Pick<MessageWithBody, "C" | "text" | "fromId" | "status" | "serverId">;

/** The actions on a message, before it takes some away itself. */
export function actionSheetOptionsInfo({ C, text, fromId, status, serverId }: Item): string[] {
  // An upload's file is still on this phone alone: nobody else could open its address.
  const isUpload = !serverId && (status === UPLOADING || status === UPLOADFAIL);
  if (!C || isUpload || unknownTexts.includes(text ?? "")) return [FH_REMOVE];
  const { fromSystem, fromOthers } = ofKind(offers, C) ?? always();
  return isSystemAccount(fromId) ? fromSystem : fromOthers;
}

type Kept = Pick<NewFavorite, "favoriteType"> & Partial<NewFavorite>;
type Keep = (item: MessageWithBody) => Kept | undefined;

const keepText: Keep = ({ text }) =>
  text ? { favoriteType: "TEXT", textContent: text } : undefined;

/** What a favourite keeps of a message. Without its file, there is only its text. */
const keep: Record<MessageKind, Keep> = {
  T: keepText,
  L: keepText,
  P: (item) =>
    item.image ? { favoriteType: "IMAGE", imagesUrls: pictureAddresses(item) } : keepText(item),
  V: (item) => (item.video ? { favoriteType: "VIDEO", videoPosition: item.video } : keepText(item)),
  A: (item) =>
    item.audio
      ? { favoriteType: "AUDIO", audioPosition: item.audio, textContent: item.L }
      : keepText(item),
  R: keepText,
  B: keepText,
  U: keepText,
  M: keepText,
  S: keepText,
  W: keepText,
};

/** A message as a favourite; nothing where there is nothing to keep. */
export function favoriteOf(
  item: MessageWithBody,
  fromOwnerId: string | undefined,
): NewFavorite | undefined {
  const kept = (ofKind(keep, item.C) ?? keepText)(item);
  return (
    kept && {
      favoriteSource: "MESSAGE",
      newSystemRefId: item.id,
      fromMemberId: item.fromId,
      fromOwnerId,
      imagesUrls: [],
      ...kept,
    }
  );
}
