import { atom } from "jotai";

import { cells } from "../cells/cells";

/** The text shown now, or nothing: a new toast takes the place of the one before. */
export const toastAtom = atom<(string | undefined)[]>([]);

export const toastVisibleAtom = atom(
  (get) => get(toastAtom).length > 0,
  (_get, set, _visible: boolean) => set(toastAtom, []),
);

/** How many toasts there have been: tells one from an equal one before it. */
export const toastCountAtom = atom(0);

export const addToastAtom = atom(null, (_get, set, text: string | undefined) => {
  set(toastAtom, [text]);
  set(toastCountAtom, (count) => count + 1);
});

/** How high above the window's foot a screen wants to have its toasts, at least. */
export const toastFootAtom = atom(0);

export const addToast = (text: string | undefined) => cells.set(addToastAtom, text);

let urgent: string | undefined;

/** Something to read before pressing again. While it shows, lost requests do not take its place. */
export function addUrgentToast(text: string): void {
  urgent = text;
  addToast(text);
}

/** That a request got lost on its way. */
export function addFailureToast(text: string): void {
  const [shown] = cells.get(toastAtom);
  if (!shown || shown !== urgent) addToast(text);
}
