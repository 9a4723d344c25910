import { defaultQueryClient } from "./queryClient";

/**
 * Reads anew what the member has just changed. A list that is not open at the moment is forgotten: whoever
 * opens it must not read for a while that there is nothing, and order or hand in a slip once more.
 */
export function readAnew(...queryKey: unknown[]): Promise<void> {
  defaultQueryClient.removeQueries({
    queryKey,
    predicate: (query) => query.getObserversCount() === 0,
  });
  return defaultQueryClient.invalidateQueries({ queryKey });
}
