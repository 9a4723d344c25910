import { useQuery } from "@tanstack/react-query";

import type { ApiEnvelope } from "../request/createHttpClient";

/** What a card tells of a short video. */
export interface ShortsCoverInfo {
  coverUrl?: string;
  coverBlurHash?: string;
  /** "PERSON" for a member's own short. */
  shortsOriginal?: string;
  /** The name that the creator goes by. */
  creator?: string;
  creatorId?: string | number;
  webSeriesName?: string;
}

export const useShortsCoverInfo = (shortsId: string, episode: number) =>
  useQuery<ApiEnvelope<ShortsCoverInfo>>({
    queryKey: ["/api/v2/public/shorts/cover-info", { shortsId, episode }],
  });
