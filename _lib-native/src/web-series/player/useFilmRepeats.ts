import { useAtomValue } from "jotai";

import { useBuyEpisodes } from "../feedCells";
import { useVideoLoop } from "../recommended";
import { descriptionEpisodesBottomSheetAtom } from "../theaterState";
import type { WebShorts } from "../webShorts";

/** Members' shorts always repeat, and so does every film that something lies over. */
export function useFilmRepeats({ original }: WebShorts): boolean {
  const loop = useVideoLoop();
  const { visible: buying } = useBuyEpisodes();
  const { visible: choosing } = useAtomValue(descriptionEpisodesBottomSheetAtom);
  return original === "PERSON" || loop === "true" || buying || choosing;
}
