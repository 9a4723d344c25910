/*
 * Reads one member's info as a query cached per id, which stays idle while the id is missing,
 * empty or "0".
 */
import { useQuery } from "@tanstack/react-query";

import { shortCachedConfig } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";

export interface MemberInfo {
  id: string;
  nickName: string;
  avatar: string;
}

export const memberInfoKey = "/api/v2/public/member-info/{0}";

export function useMemberInfo(memberId?: string) {
  return useQuery<ApiEnvelope<MemberInfo>>({
    queryKey: [memberInfoKey, memberId],
    ...shortCachedConfig,
    enabled: !!memberId && memberId !== "0",
  });
}
