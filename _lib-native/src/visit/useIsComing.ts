import { useState } from "react";

import { useLate } from "./useLate";

/** As the query library has it. */
interface Question {
  isLoading: boolean;
  failureCount: number;
}

/**
 * Whether the answer for something that stands above other things is still on its way: once those are
 * there, nothing may push them from under the finger. Nobody waits for a second try, nor for ever.
 */
export function useIsComing({ isLoading, failureCount }: Question): boolean {
  const [isOver, setIsOver] = useState(false);
  const isLate = useLate(!isOver);
  const comes = !isOver && isLoading && failureCount === 0 && !isLate;
  // A lost answer is asked for again later on, which must not take away what has been opened since.
  if (!comes && !isOver) setIsOver(true);
  return comes;
}
