import { FH_COPY, FH_EXPOSE, FH_FAVORITE, FH_FORWARD, FH_REMOVE } from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { isSystemAccount } from "../../messenger/connection/systemAccount";
import { UPLOADFAIL, UPLOADING } from "../../messenger/send/sendStates";
import type { NewFavorite } from "../favorites/favoriteRequests";
import { pictureAddresses } from "../kinds/pictureAddresses";

const unknownTexts = ["[Unknown Message]", "[ข้อความที่ไม่รู้จัก]"];

const kept = [FH_FORWARD, FH_FAVORITE, FH_REMOVE];
const all = [...kept, FH_EXPOSE];

/** What each kind offers: from the system's own accounts, and from anybody else. */
const offers = new Map<string, [fromSystem: string[], fromOthers: string[]]>([
  [
    "T",
    [
      [FH_COPY, ...all],
      [FH_COPY, ...all],
    ],
  ],
  ["A", [kept, kept]],
  ["V", [kept, all]],
  ["P", [kept, all]],
  ["R", [[FH_REMOVE], [FH_REMOVE]]],
  ["B", [kept, [FH_REMOVE]]],
  ["U", [kept, [FH_REMOVE]]],
  ["M", [kept, all]],
  [
    "L",
    [
      [FH_REMOVE, FH_EXPOSE],
      [FH_REMOVE, FH_EXPOSE],
    ],
  ],
  [
    "W",
    [
      [FH_FORWARD, FH_REMOVE],
      [FH_FORWARD, FH_REMOVE],
    ],
  ],
]);

type Item = Pick<MessageWithBody, "C" | "text" | "fromId" | "status" | "serverId">;

/** The actions on a message, before it takes some away itself. */
export function actionSheetOptionsInfo({ C, text, fromId, status, serverId }: Item): string[] {
  // An upload's file is still on this phone alone: nobody else could open its address.
  const isUpload = !serverId && (status === UPLOADING || status === UPLOADFAIL);
  if (!C || isUpload || unknownTexts.includes(text ?? "")) return [FH_REMOVE];
  const [fromSystem, fromOthers] = offers.get(C) ?? [[], []];
  return isSystemAccount(fromId) ? fromSystem : fromOthers;
}

/** A message as a favourite; nothing where there is nothing to keep. */
export function favoriteOf(
  item: MessageWithBody,
  fromOwnerId: string | undefined,
): NewFavorite | undefined {
  const { id, fromId, video, audio, image, text, L } = item;
  const favorite = {
    favoriteSource: "MESSAGE",
    newSystemRefId: id,
    fromMemberId: fromId,
    fromOwnerId,
    imagesUrls: [] as string[],
  } as const;
  if (video) return { ...favorite, favoriteType: "VIDEO", videoPosition: video };
  if (audio) return { ...favorite, favoriteType: "AUDIO", audioPosition: audio, textContent: L };
  if (image) return { ...favorite, favoriteType: "IMAGE", imagesUrls: pictureAddresses(item) };
  return text ? { ...favorite, favoriteType: "TEXT", textContent: text } : undefined;
}
