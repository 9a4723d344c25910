import type { MessageId } from "../../i18n/texts";
import { isSeries, type WebShorts } from "../../web-series/webShorts";
import type { ShareType } from "../shortsServices";

/** How the sheet was opened; so far there is one way. */
export type SheetMode = "LongPress";

export interface SheetButtonDescriptor<Key extends string> {
  key: Key;
  label: MessageId;
  icon: string;
  disabled?: boolean;
  modeFilter: SheetMode[];
}

export type ShortAction = "forward" | "download" | "delete";

const modeFilter: SheetMode[] = ["LongPress"];

const forMode = <Key extends string>(buttons: SheetButtonDescriptor<Key>[], mode: SheetMode) =>
  buttons.filter((button) => button.modeFilter.includes(mode));

/** What somebody can do with a film; its maker may delete it and has no use for a copy. */
export function actionButtons(
  item: WebShorts,
  userId: string,
  mode: SheetMode,
  isBeingDeleted = false,
) {
  const { creatorId = "0", forwardPermission, downloadPermission } = item;
  const isOwn = !!userId && creatorId !== "0" && String(creatorId) === userId;
  const buttons: SheetButtonDescriptor<ShortAction>[] = [
    {
      key: "forward",
      label: "XrWvpw",
      icon: "sync",
      disabled: forwardPermission !== "Y" || isOwn || isSeries(item),
      modeFilter,
    },
    {
      key: "download",
      label: "E9UCLb",
      icon: "download",
      disabled: downloadPermission !== "Y",
      modeFilter,
    },
  ];
  if (isOwn) {
    buttons.push({
      key: "delete",
      label: "tGxdbR",
      icon: "delete",
      disabled: isBeingDeleted,
      modeFilter,
    });
  }
  return forMode(buttons, mode);
}

/** Where a member can share a film to. Only the chat edition has a friends' circle to write in. */
export function shareButtons(
  item: WebShorts,
  userId: string,
  mode: SheetMode,
  isChatEdition: boolean,
) {
  if (!userId || (item.forwardPermission !== "Y" && !isSeries(item))) return [];
  const buttons: SheetButtonDescriptor<ShareType>[] = [
    { key: "CHAT", label: "+o1q+i", icon: "chat-processing-outline", modeFilter },
  ];
  if (isChatEdition) {
    buttons.unshift({ key: "MOMENTS", label: "IEDdwe", icon: "camera-iris", modeFilter });
  }
  return forMode(buttons, mode);
}
