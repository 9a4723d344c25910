import type { UseQueryResult } from "@tanstack/react-query";
import type { ApiEnvelope } from "lib-native";
import { useEffect, useEffectEvent } from "react";

type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

/**
 * What the server has to show in a pop-up, by the answer to this step's own request and not by one
 * of an earlier day. Where it has nothing, the next pop-up follows.
 */
export function useAnswer<Payload>(
  query: UseQueryResult<Reply<Payload>>,
  isContent: (payload: Payload) => unknown,
  goNext: () => void,
): Payload | undefined {
  const answered = query.isSuccess && query.isFetchedAfterMount;
  const payload = answered ? query.data.payload : undefined;
  const content = payload && isContent(payload) ? payload : undefined;
  const nothing = answered && !content;

  const pass = useEffectEvent(goNext);
  useEffect(() => {
    if (nothing) pass();
  }, [nothing]);

  return content;
}
