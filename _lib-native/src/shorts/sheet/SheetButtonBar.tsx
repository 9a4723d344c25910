import { useCurrentUserLogin } from "../../user/currentUser";
import type { WebShorts } from "../../web-series/webShorts";
import { ButtonRow } from "./ButtonRow";
import { actionButtons, type SheetMode, type ShortAction } from "./sheetButtons";

interface SheetButtonBarProps {
  sheetMode: SheetMode;
  webShorts: WebShorts;
  onPress: (action: ShortAction) => void;
}

/** What can be done with a film. */
export function SheetButtonBar({ sheetMode, webShorts, onPress }: SheetButtonBarProps) {
  const userId = String(useCurrentUserLogin().data?.payload?.id || "");
  return (
    <ButtonRow
      buttons={actionButtons(webShorts, userId, sheetMode)}
      iconSize={26}
      onPress={onPress}
    />
  );
}
