import { atom, useAtomValue } from "jotai";
import { useEffect, useLayoutEffect, useState, type RefObject } from "react";
import type { View } from "react-native";

import { cells } from "../cells/cells";
import { coverView } from "../platform/layerFocus";
import { riseTime } from "./useRise";

/** What lies open over the pages; the last of them is in front. */
const openLayersAtom = atom<readonly symbol[]>([]);

/** Tells where a layer lies among the open ones. */
export function useLayer(open: boolean): "in front" | "covered" | "closed" {
  const [layer] = useState(() => Symbol());
  const layers = useAtomValue(openLayersAtom);

  useLayoutEffect(() => {
    if (!open) return;
    cells.set(openLayersAtom, (others) => [...others, layer]);
    return () => cells.set(openLayersAtom, (others) => others.filter((other) => other !== layer));
  }, [open, layer]);

  if (!layers.includes(layer)) return "closed";
  return layers.at(-1) === layer ? "in front" : "covered";
}

export const useIsAnyLayerOpen = () => useAtomValue(openLayersAtom).length > 0;

/** Hides a view from readers and the keyboard while something lies over it. */
export function useCover(view: RefObject<View | null>, isCovered: boolean) {
  useLayoutEffect(() => (isCovered ? coverView(view.current) : undefined), [view, isCovered]);
  return isCovered ? ("no-hide-descendants" as const) : ("auto" as const);
}

/** True for a moment after what lay over something has closed: that tap's second half is not meant for it. */
export function useIsUncovered(isCovered: boolean): boolean {
  const [was, setWas] = useState(isCovered);
  if (isCovered && !was) setWas(true);
  useEffect(() => {
    if (isCovered) return;
    const timer = setTimeout(() => setWas(false), riseTime);
    return () => clearTimeout(timer);
  }, [isCovered]);
  return was && !isCovered;
}
