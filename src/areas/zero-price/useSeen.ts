import { useEffect, useRef } from "react";

/** So long after the first, the second tap of a double tap may come. */
const doubleTap = 500;

/**
 * Tells whether something has been there long enough to be read. The second half of the double tap
 * that opened it must not press what lies under the finger by then.
 */
export function useSeen(visible = true): () => boolean {
  const since = useRef(0);
  useEffect(() => {
    if (visible) since.current = Date.now();
  }, [visible]);
  return () => Date.now() - since.current >= doubleTap;
}
