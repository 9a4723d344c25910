import { cells } from "../cells/cells";
import { toastVisibleAtom } from "../toast/toast";

/** What opens the sheet of each id; of two with the same id, the one that came last. */
const sheets = new Map<string, (() => void)[]>();

/** Returns what takes the sheet off the register again. */
export function registerPicker(id: string, open: () => void): () => void {
  sheets.set(id, [...(sheets.get(id) ?? []), open]);
  return () => {
    const others = (sheets.get(id) ?? []).filter((other) => other !== open);
    if (others.length > 0) sheets.set(id, others);
    else sheets.delete(id);
  };
}

export function openPicker(id: string): void {
  // It would lie over the options for seconds.
  cells.set(toastVisibleAtom, false);
  sheets.get(id)?.at(-1)?.();
}
