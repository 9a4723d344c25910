import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient } from "lib-native";

import { flushCreditPopUpWindow } from "../creditQueries";

/** The server puts what belongs to the verification into `data`. */
export interface AuthReply<Data = unknown> {
  code: number;
  message?: string;
  data?: Data | null;
}

/** Why the last verification was rejected, ready to be shown. */
export interface AuthRejectInfo {
  /** Present when there was a rejection. */
  rejectType?: string;
  rejectDateTime?: string;
  rejectReason?: string;
  /** Stands in for a missing `rejectReason`. */
  reason?: string;
  rejectSuggestion?: string;
}

const rejectionKey = ["/api/member/authInfo/auth_rejection_reason"];

export const useMemberRejectAuthInfo = () =>
  useQuery<AuthReply<AuthRejectInfo>>({ queryKey: rejectionKey });

/** When a rejected verification may be sent again, and what to tell who must still wait. */
export interface RejectAgainDayInfo {
  /** Days; 0 or absent: now. */
  againDay?: number;
  reason?: string;
}

const againDayKey = ["/api/member/authInfo/reject_post_again_day"];

export const useRejectPostAgainDayInfo = (enabled: boolean) =>
  useQuery<AuthReply<RejectAgainDayInfo>>({ queryKey: againDayKey, enabled });

/** One after the other: everything that tells of a rejection. */
export async function flushAuthRejectInfo(): Promise<void> {
  await defaultQueryClient.invalidateQueries({ queryKey: rejectionKey });
  await defaultQueryClient.invalidateQueries({ queryKey: againDayKey });
  await flushCreditPopUpWindow();
}
