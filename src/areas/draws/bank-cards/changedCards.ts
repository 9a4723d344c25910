import { atom } from "jotai";
import { cells, message, type Records } from "lib-native";
import { useEffect, useEffectEvent } from "react";

/** Anew for each bank card that was, or may have been, added, changed or deleted. */
const changedCardsAtom = atom({ isUnknown: false });

export const tellChangedCard = () => cells.set(changedCardsAtom, { isUnknown: false });

/** Tells what has become of a bank card. */
export const bankCardRecords: Records = {
  title: () => message("LeIzZQ"),
  forget: () => cells.set(changedCardsAtom, { isUnknown: true }),
};

/**
 * Hears of such a card, also when its form has been left before the servers answered. Where nobody knows
 * what has become of it, the former list must not pass for the answer.
 */
export function useChangedCards(run: (isUnknown: boolean) => void): void {
  const tell = useEffectEvent(() => run(cells.get(changedCardsAtom).isUnknown));
  useEffect(() => cells.sub(changedCardsAtom, () => tell()), []);
}
