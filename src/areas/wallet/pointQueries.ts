import { useQuery } from "@tanstack/react-query";
import { httpPost, pointIndexKey, type ApiEnvelope } from "lib-native";

/** The coin account as the page of the coins shows it. */
export interface PointIndex {
  userPoint?: { pointBalance?: number } | null;
  /** In coins, for each transfer. */
  transferFee?: number;
  pointsRate?: number | string;
  overdueMessage?: string | null;
  /** Whether the member has proved who they are. */
  authedUser?: boolean;
  /** Whether a draw waits to be paid back. */
  hasNoPaymentBill?: boolean;
}

export const useUserPointInfo = () =>
  useQuery<ApiEnvelope<PointIndex | null>>({ queryKey: [pointIndexKey] });

export const useUnreadDividendLog = (enabled = true) =>
  useQuery<ApiEnvelope>({ queryKey: ["/api/member/point/unreadDividendLog"], enabled });

export const saveReadDividendLog = (fields: object) =>
  httpPost("/api/member/point/readDividendLog", fields);
