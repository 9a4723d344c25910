import { useQuery } from "@tanstack/react-query";

import { message } from "../i18n/texts";
import type { Records } from "../press/useWrite";
import { defaultQueryClient } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";
import { getUrl } from "../request/formEncoding";
import { httpGet, httpPatch, httpPost } from "../request/httpClient";
import { usePages } from "../web-series/pages";
import type { WebShorts } from "../web-series/webShorts";

/** A film in a creator's works, or among a member's favourites. */
export interface PersonShortsEntry {
  /** Empty where there is nothing left to play. */
  id?: string;
  shortsId?: string;
  playEpisode?: number;
  coverUrl?: string;
  coverBlurHash?: string;
  personShortsOriginal?: string;
  visiblePermission?: string;
  showVideoViews?: string | number;
}

const OWN_WORKS = "/api/v2/member/person-shorts/my-shorts";
const WORKS = "/api/v2/public/person-shorts";

/** Tells whether a short of one's own has come or gone. */
export const ownWorks: Records = {
  title: () => message("XOYgSB"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [OWN_WORKS] }),
};

export const deleteShort = (id: string) => httpPatch("/api/v2/member/shorts/delete", { id });

/** Takes somebody's short over into the member's own works. */
export const forwardShort = (short: { originalId?: string; description: string }) =>
  httpPost<{ id?: string | number; visiblePermission?: string } | null>(
    "/api/v2/member/shorts/forward",
    short,
  );

export interface ShortsPublishRequest {
  shortsType: string;
  original: "SELF";
  title: string;
  description: string;
  coverUrl: string;
  coverBlurHash: string;
  originalUrl: string;
  visiblePermission: "ALL" | "PRIVATE";
  downloadPermission: "Y" | "N";
  commentPermission: "Y" | "N";
  forwardPermission: "Y" | "N";
}

/** Answers with the number of the new short. */
export const publishShort = (short: ShortsPublishRequest) =>
  httpPost<string | number | null>("/api/v2/member/shorts/publish", short);

export type ShareType = "CHAT" | "MOMENTS";

/** Counts that somebody passes a short on; answers with words for those who are to see it. */
export const shareShorts = (shortsId: string, shareType: ShareType) =>
  httpPost<{ content?: string } | null>(
    getUrl("/api/v2/member/shorts_share", { shortsId, shareType }),
  );

export const useShortsById = (id?: string) =>
  useQuery<ApiEnvelope<WebShorts | null>>({
    queryKey: ["/api/v2/public/shorts/find_id", { id }],
    enabled: !!id,
  });

/** Whether the server no longer knows a short; without an answer it may still be there. */
export async function isGone(id: string): Promise<boolean> {
  const path = getUrl("/api/v2/public/shorts/find_id", { id });
  const quietly = { status: true, showToast: false };
  const answer = await httpGet<WebShorts | null>(path, quietly).catch(() => undefined);
  return !!answer && !answer.payload;
}

/** What can still be done about a film that cannot be played. */
export const useShortsNoSourceInfo = (shortsId?: string) =>
  useQuery<ApiEnvelope<{ showDeleteButton?: boolean } | null>>({
    queryKey: ["/api/v2/public/shorts/no_source", { shortsId }],
    enabled: !!shortsId,
  });

/** The member's own works, or what a creator shows to everybody. */
export const usePersonalShortsPageInfo = (memberId: string | undefined, mine: boolean) =>
  usePages<PersonShortsEntry>({
    queryKey: mine ? [OWN_WORKS] : [WORKS, memberId],
    path: mine ? OWN_WORKS : WORKS,
    query: { size: 9, memberId },
  });

/** For what an upload does not tell: the server leads whoever asks this without a login to a new one. */
export async function isLoginAsked(): Promise<boolean> {
  const path = getUrl(OWN_WORKS, { size: 1, page: 0 });
  const answer = await httpGet(path, { showToast: false }).catch(() => undefined);
  return answer?.code === -2;
}

export const refreshPersonalShortsPageInfo = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [OWN_WORKS] });
