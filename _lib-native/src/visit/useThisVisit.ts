import type { UseQueryResult } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import type { ApiEnvelope } from "../request/createHttpClient";
import { useRetry, type Retry } from "./useRetry";
import { useTerms, type PressTerms } from "./useTerms";

type TermsOf<Payload> = NonNullable<Payload> | null;

interface ThisVisit<Payload> extends PressTerms<TermsOf<Payload>> {
  /** What has come since the page opened; null where the server has none, nothing while it isn't there. */
  terms: TermsOf<Payload> | undefined;
  /** Given while the page has no terms, and none are on their way or they let people wait. */
  onRetry?: Retry;
}

const accepted = <Payload>(
  reply: ApiEnvelope<Payload> | undefined,
): TermsOf<Payload> | undefined => (reply?.code === 0 ? (reply.payload ?? null) : undefined);

/**
 * The terms on which a member pays. The cache may hold those of a former visit: nobody decides by them.
 * `sumsOf` picks what is paid by, where that isn't all.
 */
export function useThisVisit<Payload>(
  query: UseQueryResult<ApiEnvelope<Payload>>,
  sumsOf?: (terms: TermsOf<NoInfer<Payload>>) => unknown,
): ThisVisit<Payload> {
  const { data, dataUpdatedAt, isFetching, refetch } = query;
  // `isFetchedAfterMount` counts an answer that got lost, and none after the query has begun anew.
  const [former] = useState(dataUpdatedAt);
  const newest = dataUpdatedAt === former ? undefined : data;
  // A later reading that is refused leaves the page as it is, and what is filled in there.
  const [kept, setKept] = useState<typeof newest>();
  const reply = newest && newest.code !== 0 ? kept : newest;
  if (reply !== kept) setKept(reply);
  const terms = accepted(reply);
  // A refusal gives none either, and can be asked about again.
  const onRetry = useRetry({ data: terms, isError: !isFetching, refetch });

  // What still counts as fresh is not asked for by itself.
  const start = useEffectEvent(() => {
    if (!isFetching) void refetch();
  });
  useEffect(() => start(), []);

  const ask = async () => {
    const asked = await refetch();
    return asked.isError ? undefined : accepted(asked.data);
  };
  return { terms, onRetry, ...useTerms<TermsOf<Payload>>(terms, ask, { sumsOf }) };
}
