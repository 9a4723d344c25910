import { openSiteStorage } from "./siteStorage";

const key = "device-id";
const store = openSiteStorage("sessionStorage");
let id: string | undefined;

/**
 * Each page is a device of its own: the chat broker keeps one connection for each. A reloaded page stays
 * the device that it was; a copied tab must not find the id of the one that is still open.
 */
export function readDeviceId(): string {
  if (id) return id;
  const own = (id = store.getItem(key) ?? crypto.randomUUID());
  store.removeItem(key);
  addEventListener("pagehide", () => store.setItem(key, own));
  return own;
}
