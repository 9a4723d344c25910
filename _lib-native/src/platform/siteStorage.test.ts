/*
 * Checks that openSiteStorage falls back to a working store in memory when reading the browser's
 * own throws.
 */
import { openSiteStorage } from "./siteStorage";

test("where a browser forbids its store, the page remembers by itself", () => {
  const forbid = () => {
    throw new Error("Access is denied for this document.");
  };
  // The getter throws on the mere look, before any method is called.
  Object.defineProperty(window, "localStorage", { get: forbid, configurable: true });
  const store = openSiteStorage("localStorage");
  store.setItem("Authorization", "token");
  expect(store.getItem("Authorization")).toBe("token");
  store.removeItem("Authorization");
  expect(store.getItem("Authorization")).toBeNull();
});
