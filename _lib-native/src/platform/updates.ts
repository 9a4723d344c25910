import * as Updates from "expo-updates";

/** Bundles are signed; the update service refuses one whose signature does not fit. */
export const updates = {
  /** Fetches a waiting bundle; it runs from the next start on. */
  async fetchForNextStart(): Promise<void> {
    if (!Updates.isEnabled || !(await updates.isWaiting())) return;
    await Updates.fetchUpdateAsync();
  },
  async isWaiting(): Promise<boolean> {
    if (!Updates.isEnabled) return false;
    return (await Updates.checkForUpdateAsync()).isAvailable;
  },
  async installNow(): Promise<void> {
    await Updates.fetchUpdateAsync();
    await Updates.reloadAsync();
  },
};
