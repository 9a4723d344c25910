import type { UseQueryResult } from "@tanstack/react-query";

import { failAfter } from "../request/failAfter";

/**
 * What a press goes by: it waits so many milliseconds for an answer that is still on its way, or that got
 * lost. A former one does where no newer one comes.
 */
export async function answerInTime<Data>(
  { data, isFetching, refetch }: Pick<UseQueryResult<Data>, "data" | "isFetching" | "refetch">,
  patience: number,
): Promise<Data | undefined> {
  if (data !== undefined && !isFetching) return data;
  const underWay = refetch({ cancelRefetch: false });
  return (await failAfter(patience, underWay).catch(() => undefined))?.data ?? data;
}
