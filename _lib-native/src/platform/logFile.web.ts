import { openSiteStorage } from "./siteStorage";

const key = "logs/app_log.txt";
const store = openSiteStorage("localStorage");

/** A browser keeps the log in its store and shares it as a download. */
export const logFile = {
  directoryExists: () => true,
  createDirectory: () => undefined,
  exists: () => store.getItem(key) !== null,
  append(text: string): void {
    // The store holds some 5 MB for the whole app; the newest lines matter.
    store.setItem(key, ((store.getItem(key) ?? "") + text).slice(-500_000));
  },
  empty: () => store.setItem(key, ""),
  async share(): Promise<void> {
    const link = document.createElement("a");
    link.href = URL.createObjectURL(new Blob([store.getItem(key) ?? ""]));
    link.download = "app_log.txt";
    link.click();
    URL.revokeObjectURL(link.href);
  },
};
