/*
 * Draws the row of actions for one film: the signed-in member's id helps `actionButtons` decide
 * which buttons there are and which are disabled.
 */
import { useCurrentUserLogin } from "../../user/currentUser";
import type { WebShorts } from "../../web-series/webShorts";
import { ButtonRow } from "./ButtonRow";
import { actionButtons, type SheetMode, type ShortAction } from "./sheetButtons";

interface SheetButtonBarProps {
  sheetMode: SheetMode;
  webShorts: WebShorts;
  isBeingDeleted: boolean;
  onPress: (action: ShortAction) => void;
}

/** What can be done with a film. */
export function SheetButtonBar(props: SheetButtonBarProps) {
  const { sheetMode, webShorts, isBeingDeleted, onPress } = props;
  // A guest has the empty id, which `actionButtons` matches to no creator, so no delete button
  // appears.
  const userId = String(useCurrentUserLogin().data?.payload?.id || "");
  return (
    <ButtonRow
      buttons={actionButtons(webShorts, userId, sheetMode, isBeingDeleted)}
      iconSize={26}
      onPress={onPress}
    />
  );
}
