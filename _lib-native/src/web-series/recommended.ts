import { atom, useAtomValue } from "jotai";

import { cells } from "../cells/cells";
import type { ApiEnvelope } from "../request/createHttpClient";
import { httpPost } from "../request/httpClient";
import { HISTORY_INSERT, type PlayHistoryRecord } from "./playHistoryRecord";
import { feed, RECOMMEND, recommendPropsAtom } from "./recommendCurrent";
import { getWebSeriesPlayItem, isSeries } from "./webShorts";

export const useRecommendProps = () => useAtomValue(recommendPropsAtom);
export const getCurrentRecommendWebShorts = () => feed.read().data;

/** Where there is nothing further, the feed stays at what it shows. */
const move = (direction: "next" | "previous") =>
  feed.load(RECOMMEND, { id: feed.read().data?.id, direction }, ({ code, payload }, before) => {
    if (code !== 0) return { data: undefined, isError: true };
    if (payload) return { data: payload, isError: false };
    return { ...before, isError: false, empty: !before.data };
  });

export const recommendNext = () => move("next");
export const recommendPrevious = () => move("previous");

/** What follows a film that has ended: the next episode, and after the last one the next item. */
export async function recommendNextShortsOrWebisode(): Promise<void> {
  const { data, loading, outdated } = feed.read();
  if (!data || loading) return;
  const episode = data.lastWebisode || 1;
  if (!isSeries(data) || episode >= (data.episodes ?? 0)) return recommendNext();
  feed.write({ loading: false, outdated, data: { ...data, lastWebisode: episode + 1 } });
}

/** Loads what the feed shows anew, as after a purchase. */
export const flushRecommendProps = () => feed.reload();

/** The feed goes on at the episode that was reached elsewhere, if it shows the same series. */
export function syncRecommendWebShorts(id?: string, lastWebisode?: number): void {
  const now = feed.read();
  if (!now.data || String(now.data.id) !== String(id)) return;
  if (now.data.lastWebisode === lastWebisode) return;
  feed.write({ ...now, data: { ...now.data, lastWebisode } });
}

/** Notes in the member's history that the feed's item was on. */
export async function insertRecommendWebShortsHistory(): Promise<ApiEnvelope | undefined> {
  const item = getWebSeriesPlayItem(feed.read().data);
  if (!item?.webShortsId) return undefined;
  const record: PlayHistoryRecord = {
    webSeriesId: item.webShortsId,
    webEpisodeId: item.webEpisodeId,
    playEpisode: item.currentWebisodeIndex,
    videoPlayPosition: 0,
    playCompleted: false,
  };
  return httpPost(HISTORY_INSERT, { ...record });
}

/** "true" while something lies over the film: it then repeats instead of making room for the next. */
export const videoLoopAtom = atom("false");
export const setVideoLoop = (loop: "true" | "false") => cells.set(videoLoopAtom, loop);
export const useVideoLoop = () => useAtomValue(videoLoopAtom);
