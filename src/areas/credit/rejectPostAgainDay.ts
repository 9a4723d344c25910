import { useQuery } from "@tanstack/react-query";

/** When a rejected verification may be sent again, and why it was rejected. */
export interface RejectPostAgainDayInfo {
  againDay?: number;
  reason?: string;
}

/** This server puts its result into `data`. */
interface RejectPostAgainDayReply {
  code: number;
  message?: string;
  data?: RejectPostAgainDayInfo;
}

export const useRejectPostAgainDayInfo = (enabled: boolean) =>
  useQuery<RejectPostAgainDayReply>({
    queryKey: ["/api/member/authInfo/reject_post_again_day"],
    enabled,
  });
