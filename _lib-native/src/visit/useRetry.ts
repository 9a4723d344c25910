import { useState } from "react";

import { useLate } from "./useLate";

/** As the query library has it. */
interface Question {
  data: unknown;
  isError: boolean;
  refetch: () => unknown;
}

/**
 * What "try again" does on a page that has no data yet: there once the answer got lost, or keeps the
 * page waiting for long.
 */
export function useRetry({ data, isError, refetch }: Question): (() => void) | undefined {
  const [times, setTimes] = useState(0);
  const isLate = useLate(data === undefined && !isError, times);
  if (data !== undefined || !(isError || isLate)) return undefined;
  return () => {
    setTimes(times + 1);
    void refetch();
  };
}
