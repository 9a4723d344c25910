import { openSiteStorage } from "./siteStorage";

const store = openSiteStorage("localStorage");

/** A browser has one store, and keeps what is in it from every other site. */
export const keyValueStore = {
  async getItem(key: string): Promise<string | null> {
    return store.getItem(key);
  },
  async setItem(key: string, value: string): Promise<void> {
    store.setItem(key, value);
  },
  async removeItem(key: string): Promise<void> {
    store.removeItem(key);
  },
};
