import { useQuery } from "@tanstack/react-query";

import { defaultQueryClient } from "../../query/queryClient";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { usePages } from "../pages";

/** Days of watching everything, for coins; not the member card that makes cash draws cheaper. */
export interface MemberCardType {
  name: string;
  days?: number;
  marketPrice?: number;
  /** A percentage. */
  specialPrice?: number;
  /** What it costs. */
  deductVelko?: number;
}

export interface MembershipInfo {
  memberShip?: boolean;
  expirationEndThTime?: string;
  memberCardTypeList?: MemberCardType[] | null;
}

/** What one series costs this member. */
interface EpisodeEligibility {
  /** There is nothing left to buy. */
  purchased?: boolean;
  episodePrice?: number;
  deductVelko?: number;
}

export interface VelkoConsumptionRecord {
  id: number | string;
  deductVelko?: number;
  cardDays?: number;
  shortVideoTitle?: string;
  createThTime?: string;
}

const MEMBERSHIP = "/api/v2/public/web_series/membership_info";
const ELIGIBILITY = "/api/v2/public/web_series/episode_eligibility";
const SPENDINGS = "/api/v2/member/velko_consumption/history";
export const PURCHASES = "/api/v2/member/episode-purchase/history";

const invalidate = (...queryKey: unknown[]) => defaultQueryClient.invalidateQueries({ queryKey });

export const useMemberCardInfo = (enabled = true) =>
  useQuery<ApiEnvelope<MembershipInfo | null>>({ queryKey: [MEMBERSHIP], enabled });
export const clearMemberCardInfo = () => invalidate(MEMBERSHIP);

export const useMemberEpisodeEligibilityInfo = (webSeriesId: string) =>
  useQuery<ApiEnvelope<EpisodeEligibility | null>>({
    queryKey: [ELIGIBILITY, { webSeriesId }],
    enabled: !!webSeriesId,
  });
export const flushMemberEpisodeEligibilityAll = () => invalidate(ELIGIBILITY);
export const flushMemberEpisodeEligibilityInfo = (webSeriesId: string) =>
  invalidate(ELIGIBILITY, { webSeriesId });

/**
 * The lists of what was paid begin anew: whoever looks there for a payment whose reply got lost must not
 * take former rows for the answer.
 */
export function forgetPaid(): void {
  for (const path of [SPENDINGS, PURCHASES]) {
    void defaultQueryClient.resetQueries({ queryKey: [path] });
  }
}

/** What the member has spent coins on. */
export const useRecordByMemberListPage = () =>
  usePages<VelkoConsumptionRecord>({
    queryKey: [SPENDINGS],
    path: SPENDINGS,
    query: { size: 20 },
    pageName: "pageNumber",
  });
