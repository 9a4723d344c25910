import { atom } from "jotai";

import { cells } from "../../cells/cells";

const resets: (() => void)[] = [];

/** A cell of the messenger that the next member must find as it was at the start. */
export function memberCell<Value>(start: Value) {
  const cell = atom<Value>(start);
  resets.push(() => cells.set(cell, () => start));
  return cell;
}

export function resetMemberCells(): void {
  for (const reset of resets) reset();
}
