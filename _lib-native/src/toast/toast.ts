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

/** How high above the window's foot the controls in front want to have the toasts, at least. */
export const toastFeetAtom = atom<{ height: number }[]>([]);

export const addToast = (text: string | undefined) => cells.set(addToastAtom, text);

/** Takes away what has passed, where it still shows. */
export function dropToasts(...texts: string[]): void {
  if (texts.includes(cells.get(toastAtom)[0] ?? "")) cells.set(toastVisibleAtom, false);
}

/** What the newest toast speaks of: the write, and the form that has sent it. */
let subject: { names: string[]; count: number } | undefined;

/**
 * Whatever has been said since there were so many toasts is about this write, unless another one has said
 * it. Gives the write's own words.
 */
export function claimToast(names: string[], since: number): string | undefined {
  const count = cells.get(toastCountAtom);
  if (count > since && subject?.count !== count) subject = { names, count };
  const isOwn = subject?.count === count && subject.names === names;
  return isOwn ? cells.get(toastAtom)[0] : undefined;
}

/** For a new try: takes away all but what another write has said. */
export function dropFormerToast(names: string[] = []): void {
  const isOfAnother =
    subject?.count === cells.get(toastCountAtom) &&
    !subject.names.some((name) => names.includes(name));
  if (!isOfAnother) cells.set(toastVisibleAtom, false);
}

let outcome: { text: string; since: number } | undefined;
let urgent: string | undefined;

/** What has become of something that cost something. */
export function addOutcomeToast(text: string): void {
  outcome = { text, since: Date.now() };
  addToast(text);
}

/**
 * Something to read before pressing again. While it shows, lost requests do not take its place; what the
 * server has to say may, for it tells more.
 */
export function addUrgentToast(text: string): void {
  urgent = text;
  addToast(text);
}

/** So soon nobody presses anything in answer to an outcome. */
const reaction = 1000;

export interface Asked {
  method: string;
  at: number;
}

/** What pages read by themselves around an outcome must not hide it. */
const wouldHideOutcome = ({ method, at }: Asked, shown?: string) =>
  method === "GET" && !!outcome && outcome.text === shown && at < outcome.since + reaction;

/** Why the server refuses what was asked. */
export function addRefusalToast(text: string, asked: Asked): void {
  const [shown] = cells.get(toastAtom);
  if (!wouldHideOutcome(asked, shown)) addToast(text);
}

/** That a request got lost on its way. */
export function addFailureToast(text: string, asked?: Asked): void {
  const [shown] = cells.get(toastAtom);
  if (shown && (shown === urgent || (asked && wouldHideOutcome(asked, shown)))) return;
  addToast(text);
}
