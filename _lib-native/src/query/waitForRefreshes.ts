import { goOnAfter } from "./goOnAfter";

/** What follows a write must not hold it up longer than this. */
const patience = 10_000;

/**
 * Waits for the refreshes that a write causes, all of them together and not for ever. One that fails
 * or hangs never turns the write into a failure.
 */
export const waitForRefreshes = (...refreshes: Promise<unknown>[]): Promise<void> =>
  goOnAfter(patience, Promise.allSettled(refreshes));
