/*
 * Reads the member's Velko balance through a shared query and lets others mark it as out of date.
 * The query names no function of its own, so the client's default one has to turn the key into a
 * request.
 */
import { useQuery } from "@tanstack/react-query";

import { defaultQueryClient } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";

export interface VelkoBalance {
  pointBalance?: number;
}

const velkoBalanceKey = "/api/v2/member/velko/balance";

/** The member's coins. */
export const useVelkoBalance = (enabled = true) =>
  useQuery<ApiEnvelope<VelkoBalance>>({ queryKey: [velkoBalanceKey], enabled });

/**
 * Invalidating keeps the last figure in place while a balance on screen is read again.
 */
export const clearVelkoBalance = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [velkoBalanceKey] });
