/** A browser always loads the newest bundle. */
export const updates = {
  async fetchForNextStart(): Promise<void> {},
  async isWaiting(): Promise<boolean> {
    return false;
  },
  async installNow(): Promise<void> {
    location.reload();
  },
};
