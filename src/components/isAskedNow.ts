import type { UseQueryResult } from "@tanstack/react-query";
import type { ApiEnvelope } from "lib-native";

/**
 * Whether the answer that a page shows is of this visit. Otherwise, and where the newest one got lost, it
 * is asked for now: nobody buys at a price that a former visit has left.
 */
export async function isAskedNow(query: UseQueryResult<ApiEnvelope<unknown>>): Promise<boolean> {
  const { isFetchedAfterMount, isError, data, refetch } = query;
  if (isFetchedAfterMount && !isError && data?.code === 0) return true;
  const asked = await refetch({ cancelRefetch: false });
  return !asked.isError && asked.data?.code === 0;
}
