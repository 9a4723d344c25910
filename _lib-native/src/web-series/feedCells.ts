import { atom, useAtomValue } from "jotai";

import { cells } from "../cells/cells";
import { setVideoLoop } from "./recommended";

/** Whether the way to unlock episodes is open, and for which series. */
export const buyEpisodesAtom = atom<{ visible: boolean; seriesId?: string }>({ visible: false });

export const openBuyEpisodes = (seriesId?: string) =>
  cells.set(buyEpisodesAtom, { visible: true, seriesId: String(seriesId ?? "") });
export const closeBuyEpisodes = () => cells.set(buyEpisodesAtom, { visible: false });
export const getCurrentBuyEpisodes = () => cells.get(buyEpisodesAtom);
export const useBuyEpisodes = () => useAtomValue(buyEpisodesAtom);

/** Texts and buttons over the film are shown, in the feed and in the theater. */
export const videoContentShowAtom = atom(true);

export const openVideoContentShow = () => cells.set(videoContentShowAtom, true);
export const closeVideoContentShow = () => cells.set(videoContentShowAtom, false);
export const useVideoContentShow = () => useAtomValue(videoContentShowAtom);

/** The sheet that a long press on the film opens. The film repeats under it. */
export const longPressBottomSheetVisibleAtom = atom(false);

export function setLongPressBottomSheetVisible(visible: boolean): Promise<void> {
  setVideoLoop(visible ? "true" : "false");
  cells.set(longPressBottomSheetVisibleAtom, visible);
  return Promise.resolve();
}
export const useLongPressBottomSheetVisible = () => useAtomValue(longPressBottomSheetVisibleAtom);

/** The drawer at the side of the tab. */
export const webSeriesShowDrawer = atom(false);

/** Favourites can be ticked and removed together. It outlives the screen. */
export const webSeriesFavoriteManage = atom(false);
