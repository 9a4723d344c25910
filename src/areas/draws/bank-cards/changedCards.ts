import { atom, useSetAtom, useStore } from "jotai";
import { useEffect, useEffectEvent } from "react";

/** Rises with each bank card that was, or may have been, added or changed. */
const changedCardsAtom = atom(0);

export function useCountChangedCard(): () => void {
  const set = useSetAtom(changedCardsAtom);
  return () => set((count) => count + 1);
}

/** Hears of such a card, also when its form has been left before the servers answered. */
export function useChangedCards(run: () => void): void {
  const store = useStore();
  const tell = useEffectEvent(run);
  useEffect(() => store.sub(changedCardsAtom, () => tell()), [store]);
}
