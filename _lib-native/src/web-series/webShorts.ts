/** One episode that this member may watch. */
export interface Webisode {
  id?: string;
  videoUrl?: string;
}

/** What the feed and the theater show: a series, or a member's short. */
export interface WebShorts {
  /** For a series the number that every request about it names. */
  id?: string;
  /** "WEB_SERIES" or "PERSON". */
  original?: string;
  /** "VIDEO" or "IMAGE"; only videos are played. */
  shortsType?: string;
  title?: string;
  description?: string;
  coverUrl?: string;
  coverBlurHash?: string;
  /** The film of an item that is no series. */
  resourceUrl?: string;
  /** The file as it was uploaded, for whoever saves it. */
  originalUrl?: string;
  episodes?: number;
  /** The episode that is on, from 1; it may be locked. */
  lastWebisode?: number;
  lastPlaybackPosition?: number;
  /** The open episodes, from the first on; what lies behind them is locked. */
  webisodeList?: Webisode[] | null;
  freeStatus?: boolean;
  /** There is a coupon that opens this series. */
  webSeriesCouponId?: string | number | null;
  /** "0" where nobody in particular has made it. */
  creatorId?: string;
  videoViews?: number;
  forwardPermission?: string;
  downloadPermission?: string;
  visiblePermission?: string;
  /** "FORWARD" for what a member has taken over from somebody else. */
  personOriginal?: string;
  originalId?: string;
  originalName?: string;
  originalCreatorId?: string;
}

/** What the player is given. */
export interface WebSeriesPlayItem {
  original?: string;
  webShortsId: string;
  webEpisodeId?: string;
  currentWebisodeIndex: number;
  videoUrl?: string;
  posterUrl?: string;
  maxEpisodes?: number;
  lastPlayPosition?: number;
  canPlay: boolean;
  personOriginal?: string;
  originalName?: string;
  originalCreatorId?: string;
}

export const isSeries = (item?: { original?: string }) => item?.original === "WEB_SERIES";

export const isForwarded = (item: { personOriginal?: string }) => item.personOriginal === "FORWARD";

/** The episode that is on: the named one, else the one that the item stands at. */
export function getWebSeriesPlayItem(
  item?: WebShorts,
  episode?: number,
): WebSeriesPlayItem | undefined {
  if (!item) return undefined;
  const index = isSeries(item) ? episode || item.lastWebisode || 1 : 1;
  const webisode = isSeries(item) ? item.webisodeList?.[index - 1] : undefined;
  const videoUrl = isSeries(item) ? webisode?.videoUrl : item.resourceUrl;
  return {
    original: item.original,
    webShortsId: String(item.id ?? ""),
    webEpisodeId: webisode?.id,
    currentWebisodeIndex: index,
    videoUrl,
    posterUrl: item.coverUrl,
    maxEpisodes: item.episodes,
    lastPlayPosition: item.lastPlaybackPosition,
    canPlay: !!videoUrl,
    personOriginal: item.personOriginal,
    originalName: item.originalName,
    originalCreatorId: item.originalCreatorId,
  };
}

/** Whether the episode that the item stands at has to be unlocked first. */
export function isLocked({ lastWebisode, webisodeList }: WebShorts): boolean {
  const position = lastWebisode ?? 1;
  return (
    (lastWebisode ?? 0) > (webisodeList?.length ?? 0) || !webisodeList?.[position - 1]?.videoUrl
  );
}
