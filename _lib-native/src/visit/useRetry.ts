import { useState } from "react";

import { useLate } from "./useLate";

/** As the query library has it. */
interface Question {
  data: unknown;
  isError: boolean;
  refetch: () => unknown;
}

/** What "try again" does. */
export interface Retry {
  (): void;
  /** The answer may still come: it only keeps people waiting. */
  isLate?: boolean;
}

/** For a page that waits for several answers. */
export const retryAll = (...retries: Retry[]): Retry =>
  Object.assign(() => retries.forEach((retry) => retry()), {
    isLate: retries.some(({ isLate }) => isLate),
  });

/**
 * What "try again" does on a page that has no data yet: there once the answer got lost, or keeps the
 * page waiting for long.
 */
export function useRetry({ data, isError, refetch }: Question): Retry | undefined {
  const [times, setTimes] = useState(0);
  const isLate = useLate(data === undefined && !isError, times);
  if (data !== undefined || !(isError || isLate)) return undefined;
  const retry = () => {
    setTimes(times + 1);
    void refetch();
  };
  return Object.assign(retry, { isLate });
}
