import { atom, useAtomValue } from "jotai";

import { cells } from "../cells/cells";
import { createItemCell } from "./itemCell";

/** The item of the theater, which stays on one series and moves among its episodes. */
export const theater = createItemCell();
export const theaterPropsAtom = theater.propsAtom;

export const useTheaterProps = () => useAtomValue(theaterPropsAtom);
export const getCurrentTheaterWebisode = () => theater.read().data;

export const setCurrentTheaterProps = (
  id?: string,
  episode?: string | number,
  position = 0,
): Promise<void> =>
  theater.load("/api/v2/public/shorts/item", { id, episode }, ({ code, payload }) =>
    code === 0 && payload
      ? { data: { ...payload, lastPlaybackPosition: position }, isError: false }
      : { data: undefined, isError: true },
  );

/** Loads what the theater shows anew, as after a purchase. */
export const flushTheaterProps = () => theater.reload();

/** Needs no request: the item tells what is open, and a locked episode opens the way to buy it. */
function step(by: 1 | -1): Promise<void> {
  const { data, loading, outdated } = theater.read();
  const episode = (data?.lastWebisode || 1) + by;
  if (data && !loading && episode >= 1 && episode <= (data.episodes ?? 0)) {
    theater.write({ data: { ...data, lastWebisode: episode }, loading: false, outdated });
  }
  return Promise.resolve();
}

export const nextTheaterWebisode = () => step(1);
export const previousTheaterWebisode = () => step(-1);

/** The sheet over the theater's film: open or not, and on which of its two pages. */
export const descriptionEpisodesBottomSheetAtom = atom({ visible: false, sheetValue: "episodes" });

export const descriptionEpisodesBottomSheetClose = () =>
  cells.set(descriptionEpisodesBottomSheetAtom, { visible: false, sheetValue: "" });
