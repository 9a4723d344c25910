import { waitFor } from "@testing-library/react-native";

import { underWay } from "./network";

/**
 * Watches what the app asks from here on. Gives what waits until all of it is answered: what an answer must
 * not do would have happened by then.
 */
export function watchAnswers(): () => Promise<void> {
  const before = new Set(underWay);
  const isNew = (request: Promise<unknown>) => !before.has(request);
  return () => waitFor(() => expect([...underWay].some(isNew)).toBe(false));
}
