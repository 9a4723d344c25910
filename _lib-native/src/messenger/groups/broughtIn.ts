import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { addToast } from "../../toast/toast";
import { getNabriId } from "../connection/mqttData";
import type { GroupConfigResponse } from "../protocol/packets.generated";
import { getGroupConfigData } from "./groupCells";

/** Whether the member is in a group now that somebody else has founded, or has opened to them. */
export function isBroughtIn({ type, authResult, memberId, members }: GroupConfigResponse): boolean {
  const ownId = getNabriId();
  if (!ownId || !members.includes(ownId)) return false;
  if (type === "a") return memberId !== ownId;
  return type === "b" && (authResult === "agree_auto" || authResult === "agree_review");
}

/** Names the group that the member is in now. */
export function tellOfNewGroup({ groupQueryResponse }: GroupConfigResponse): void {
  addToast(ownText("inGroup", { group: groupQueryResponse?.subject }));
}

/**
 * What others do with groups concerns the member everywhere, but moves no page. A screen that shows a
 * new group has taken its event by now.
 */
export function tellOfGroup(event: GroupConfigResponse): void {
  if (event.type === "k") addToast(message("IqI5yE"));
  else if (getGroupConfigData() === event && isBroughtIn(event)) tellOfNewGroup(event);
}
