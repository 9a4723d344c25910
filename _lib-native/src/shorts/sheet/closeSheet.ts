import { cells } from "../../cells/cells";
import {
  longPressBottomSheetVisibleAtom,
  setLongPressBottomSheetVisible,
} from "../../web-series/feedCells";

/** Comes before whatever a button does. Of two quick presses only the first finds the sheet open. */
export async function closeSheet(): Promise<boolean> {
  const isFirst = cells.get(longPressBottomSheetVisibleAtom);
  if (isFirst) await setLongPressBottomSheetVisible(false);
  return isFirst;
}
