/*
 * Reads how a member stands in the invitation campaign through React Query; the hook and the flush
 * work on the same key.
 */
import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, shortCachedConfig, type ApiEnvelope } from "lib-native";

/** How the member stands in the invitation campaign. */
export interface MemberSpreadPeriod {
  awardAmount?: number;
  showPromotional?: boolean;
  spreadPeriodMember?: boolean;
}

const memberSpreadPeriodKey = "/api/v2/public/spread/award/awardAndPeriod";

export const useMemberSpreadPeriod = (enabled = true) =>
  useQuery<ApiEnvelope<MemberSpreadPeriod>>({
    queryKey: [memberSpreadPeriodKey],
    ...shortCachedConfig,
    enabled,
  });

/**
 * Marks the answer stale; a mounted, enabled reader on this client then refetches at once.
 */
export const flushMemberSpreadPeriod = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [memberSpreadPeriodKey] });
