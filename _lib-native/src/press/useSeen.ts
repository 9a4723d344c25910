import { useLayoutEffect, useRef } from "react";

/** So long after the first, the second tap of a double tap may come. */
export const doubleTap = 500;

/**
 * Tells whether something has been there long enough to be read; with another thing in its place the
 * time begins anew. The second half of the double tap that opened it must not press what lies under
 * the finger by then.
 */
export function useSeen(shown: unknown = true): () => boolean {
  const since = useRef(0);
  // A busy phone may take a tap before it comes to the other effects.
  useLayoutEffect(() => {
    if (shown) since.current = Date.now();
  }, [shown]);
  return () => Date.now() - since.current >= doubleTap;
}
