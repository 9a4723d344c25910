import { useQuery } from "@tanstack/react-query";

import { defaultQueryClient } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";
import { httpGet } from "../request/httpClient";

export interface PointBalance {
  balancePoint?: number;
  /** The part of it that is soon gone if nobody spends it. */
  expirePoint?: number;
}

export const pointBalanceKey = "/api/public/user/point/getBalancePoint";

export const getPointBalance = () => httpGet<PointBalance | null>(pointBalanceKey);

/** The coins that red packets are filled from. */
export const usePointBalance = (enabled = true) =>
  useQuery<ApiEnvelope<PointBalance | null>>({
    queryKey: [pointBalanceKey],
    queryFn: getPointBalance,
    enabled,
  });

/** Lets every screen that shows the member's coins ask for them again. */
export const flushPointBalanceQuery = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [pointBalanceKey] });
