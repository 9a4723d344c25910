/*
 * Reads and changes what the server keeps about series, episodes, opinions and comments, and looks
 * after the cached answers. The hooks read under keys that begin with a path, and the flush
 * functions invalidate by that same beginning, so a path and its flush must stay in step. Changes
 * go through mutations; some then invalidate a key or write a reply straight into the cache, while
 * others leave that to their caller. seriesAfterPayment builds on this: it asks again only where a
 * flush has marked the series before.
 */
import { useMutation, useQuery } from "@tanstack/react-query";

import { message } from "../i18n/texts";
import { defaultQueryClient } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";
import { getUrl } from "../request/formEncoding";
import { httpGet, httpPatch, httpPost } from "../request/httpClient";
import { failAfter } from "../request/failAfter";
import { addToast } from "../toast/toast";
import { usePages } from "./pages";
import { HISTORY_INSERT, type PlayHistoryRecord } from "./playHistoryRecord";
import type { WebShorts } from "./webShorts";

/** A series among others. */
export interface WebSeriesEntry {
  id?: string;
  name?: string;
  cover?: string;
  videoViews?: number;
  purchaseStatus?: boolean;
  freeStatus?: boolean;
  latestStatus?: boolean;
  specialOfferStatus?: boolean;
  reducePercentage?: string | number;
}

/** What people think of one episode, and whether this member is among them. */
export interface ShortsStatistics {
  webSeriesId?: string;
  episode?: number;
  creatorId?: string;
  avatar?: string;
  liked?: boolean;
  likeNum?: number;
  favored?: boolean;
  favoriteNum?: number;
  episodeCommentNum?: number;
  shareNum?: number;
}

/**
 * These paths are the first part of the cache keys as well as addresses, so the hook and the flush
 * of one kind of data must use the same constant.
 */
const ALL = "/api/v2/public/web_series/all";
const BY_CATEGORY = "/api/v2/public/web_series/by_category";
const ITEM = "/api/v2/public/web_series/item";
const NEXT = "/api/v2/public/web_series/item/next";
const STATISTICS = "/api/v2/public/shorts/statistic-member-follow/{0}/{1}";
export const PLAY_HISTORY = "/api/v2/member/web-series/all_play-history";

/** So long a press on a locked episode waits to hear whether it is open by now. */
const PATIENCE = 5_000;

/**
 * Matches by the beginning of the key: a path alone meets each entry under it, and further parts
 * narrow that down. Entries in use on a screen are read again at once, others when they are next
 * needed.
 */
const invalidate = (...queryKey: unknown[]) => defaultQueryClient.invalidateQueries({ queryKey });

export const useWebSeriesPageInfo = () =>
  usePages<WebSeriesEntry>({ queryKey: [ALL], path: ALL, query: { pageSize: 10 } });
/** Both lists of series tell which ones the member has bought. */
export const flushWebSeriesPageInfo = () => Promise.all([invalidate(ALL), invalidate(BY_CATEGORY)]);

/**
 * Names no category, so cancelling by this key stops the list request whichever category it was
 * made for.
 */
export const categoryPagesKey = [BY_CATEGORY];
/** All categories share one entry: whoever chooses another asks for the list anew. */
export const useWebSeriesPageInfoByCategory = (categoryId: string) =>
  usePages<WebSeriesEntry>({
    queryKey: categoryPagesKey,
    path: BY_CATEGORY,
    query: { categoryId, pageSize: 10 },
  });

/**
 * The id sits in an object within the key, and flushWebSeriesAndWebisodes has to pass the same
 * shape. Its type matters too: an entry kept under "12" is not met by the number 12.
 */
export const useWebSeriesAndWebisodes = (id?: string) =>
  useQuery<ApiEnvelope<WebShorts | null>>({ queryKey: [ITEM, { id }] });
/** Without a number, of every series. */
export const flushWebSeriesAndWebisodes = (id?: string) =>
  id === undefined ? invalidate(ITEM) : invalidate(ITEM, { id });
/** The series anew, where a payment has changed it and the answer has still to come. */
export async function seriesAfterPayment(id: string): Promise<WebShorts | null | undefined> {
  // The same key as in useWebSeriesAndWebisodes, so the answer that is fetched here also reaches
  // the screens showing this series.
  const queryKey = [ITEM, { id }];
  // An entry that is missing or has not been invalidated gives undefined without a request. The
  // caller must read that as "nothing new", not as a series without episodes.
  if (!defaultQueryClient.getQueryState(queryKey)?.isInvalidated) return undefined;
  // If the invalidation has already started a read of this key, fetchQuery joins it instead of
  // sending a second request.
  const reading = defaultQueryClient.fetchQuery<ApiEnvelope<WebShorts | null>>({ queryKey });
  // A failed read and one that outlasts the 5,000 milliseconds both end as undefined, so the
  // caller needs no error handling of its own. An answer without a series gives null.
  return (await failAfter(PATIENCE, reading).catch(() => undefined))?.payload;
}
/**
 * Asks the server directly, past the cache: the answer goes to the caller and is not kept under
 * the ITEM key.
 */
export const getWebSeriesAndWebisodes = (id: string) =>
  httpGet<WebShorts | null>(getUrl(ITEM, { id, needEpisodes: true }));

export const useWebSeriesDetail = (id: string) =>
  useQuery<ApiEnvelope<WebShorts | null>>({
    queryKey: ["/api/v2/public/web_series/detail", { id }],
  });
/**
 * The direction is part of the key, so the two neighbours of a series are kept apart;
 * flushNextWebSeriesItem meets both, for all series.
 */
export const useNextWebSeriesItem = (id: string, upOrDown: string) =>
  useQuery<ApiEnvelope<WebShorts | null>>({ queryKey: [NEXT, { id, upOrDown }] });
export const flushNextWebSeriesItem = () => invalidate(NEXT);
export const flushWebisodeList = (id: string) =>
  invalidate("/api/v2/public/web_series/episodes/{0}", id);

export const useShortsStatisticsAndCreatorAndFollow = (id: string, episode: number) =>
  useQuery<ApiEnvelope<ShortsStatistics | null>>({ queryKey: [STATISTICS, id, episode] });
export const flushShortsStatisticsAndCreatorAndFollow = () => invalidate(STATISTICS);
/** Keeps the statistics that came with another reply. */
export function setDataShortsStatisticsAndCreatorAndFollow(reply: ApiEnvelope<ShortsStatistics>) {
  // The payload is taken apart unchecked, so a caller has to make sure that it is there; null
  // would throw here.
  const { webSeriesId, episode } = reply.payload;
  // The conversions produce exactly the key that the hook reads. A reply with the id 7 and the
  // episode "3" is kept under "7" and 3; unconverted, it would land in an entry that the hook
  // never looks at.
  defaultQueryClient.setQueryData([STATISTICS, String(webSeriesId), Number(episode)], reply);
}

/**
 * The history is invalidated after a failure as well as after a success. finally hands on the
 * original result or error, and the caller does not wait for the list to be read again.
 */
export const insertWebisodeHistory = (record: PlayHistoryRecord) =>
  httpPost(HISTORY_INSERT, { ...record }).finally(() => void invalidate(PLAY_HISTORY));
export const updateWebisodeViews = (record: PlayHistoryRecord) =>
  httpPost("/api/v2/public/web-series/videoViews/update", { ...record });

/**
 * The same address serves several purposes, told apart by method and ending: a POST to it marks a
 * favourite and a PATCH takes it back, while likes and comments have endings of their own.
 */
const OPINION = "/api/v2/member/web_series/statistics";

export const saveLike = (webSeriesId: string) => httpPost(`${OPINION}/like`, { webSeriesId });
export const removeLike = (webSeriesId: string) => httpPatch(`${OPINION}/unlike`, { webSeriesId });
export const saveFavorite = (webSeriesId: string) => httpPost(OPINION, { webSeriesId });
export const removeFavorite = (webSeriesId: string) => httpPatch(OPINION, { webSeriesId });
export const batchRemoveFavorite = (webSeriesIds: string[]) =>
  httpPatch(`${OPINION}/batch_remove`, { webSeriesIds });

interface Like {
  webSeriesId: string;
  liked: boolean;
}
interface Favorite {
  webSeriesId: string;
  favored: boolean;
}
/**
 * liked is the state to be reached, not the present one: true saves a like and false removes it.
 * saveOrRemoveFavorite treats favored in the same way.
 */
export const saveOrRemoveLike = ({ webSeriesId, liked }: Like) =>
  (liked ? saveLike : removeLike)(webSeriesId);
export const saveOrRemoveFavorite = ({ webSeriesId, favored }: Favorite) =>
  (favored ? saveFavorite : removeFavorite)(webSeriesId);

export const useInsertHistoryMutation = () => useMutation({ mutationFn: insertWebisodeHistory });
export const useUpdateWebisodeViewsMutation = () =>
  useMutation({ mutationFn: updateWebisodeViews });
/**
 * This mutation and the two for favourites leave the cached statistics as they are, so whoever
 * uses them has to refresh or adjust what is shown.
 */
export const useWebSeriesLike = () => useMutation({ mutationFn: saveOrRemoveLike });
export const useWebSeriesFavorite = () => useMutation({ mutationFn: saveOrRemoveFavorite });
export const useBatchRemoveFavorite = () =>
  useMutation({
    mutationFn: ({ webSeriesIds }: { webSeriesIds: string[] }) => batchRemoveFavorite(webSeriesIds),
  });

/** A comment, or an answer to one. */
export interface WebSeriesCommentRequest {
  /** The comment that is answered, the first one of its thread, and whose it is. */
  id?: string;
  pid?: string;
  commenter?: string;
  webSeriesId?: string;
  episode?: number;
  content: string;
}

/** One line of the talk about an episode. */
export interface WebSeriesComment {
  id: string;
  /** "0" for a comment; for an answer the comment that its thread began with. */
  pid?: string;
  replyToCommentId?: string;
  replyTo?: string;
  commenter?: string;
  commentatorId?: string;
  avatar?: string;
  content?: string;
  createdTime?: string | number;
  replyCount?: number;
  webSeriesId?: string;
  episode?: number;
}

export const useAddWebSeriesComment = () =>
  useMutation({
    mutationFn: (comment: WebSeriesCommentRequest) =>
      httpPost<WebSeriesComment | null>(`${OPINION}/comment`, { ...comment }),
    // Also runs for a refusal that arrives as an ordinary reply. Only code 0 leads to new
    // statistics and a message; any other code changes nothing here.
    onSuccess: ({ code }) => {
      if (code !== 0) return;
      void flushShortsStatisticsAndCreatorAndFollow();
      addToast(message("e8T4jc"));
    },
  });

export type CommentPlace = Pick<WebSeriesComment, "id" | "webSeriesId" | "episode">;

export const useRemoveWebSeriesComment = () =>
  useMutation({
    // Removing is a PATCH on the address where adding is a POST. This reply brings the episode's
    // new statistics, so they can be put into the cache directly, whereas adding returns the
    // comment and has to invalidate them.
    mutationFn: ({ id, webSeriesId, episode }: CommentPlace) =>
      httpPatch<ShortsStatistics>(`${OPINION}/comment`, { id, webSeriesId, episode }),
    onSuccess: (reply) => {
      // A refusal carries no statistics.
      if (reply.code === 0 && reply.payload) setDataShortsStatisticsAndCreatorAndFollow(reply);
    },
  });
