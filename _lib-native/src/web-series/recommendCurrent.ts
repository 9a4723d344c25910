import { atom } from "jotai";

import { cells } from "../cells/cells";
import { getUrl } from "../request/formEncoding";
import { httpGet } from "../request/httpClient";

/** The item that the short-drama feed shows, and whether it is on its way. */
export interface WebShortsProps {
  loading: boolean;
  isError?: boolean;
  data?: unknown;
}

export const recommendPropsAtom = atom<WebShortsProps>({ loading: false, isError: false });

/** Loads one series, at one episode, into the feed; a load under way goes on undisturbed. */
export async function recommendCurrent(id?: string, episode?: string): Promise<void> {
  const before = cells.get(recommendPropsAtom);
  if (before.loading) return;
  cells.set(recommendPropsAtom, { ...before, loading: true });
  try {
    const { payload } = await httpGet(
      getUrl("/api/v2/public/shorts/item/recommend", { id, episode, direction: "current" }),
    );
    cells.set(recommendPropsAtom, { data: payload ?? undefined, loading: false });
  } catch {
    // The client has told the person; the feed keeps what it showed.
    cells.set(recommendPropsAtom, before);
  }
}
