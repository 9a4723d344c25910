import { hasDramaTab } from "../config/memberGates";
import type { CurrentUser } from "../user/currentUser";

/** Where a shared film opens: in the feed, or on a page of its own for who has no such tab. */
export function filmPlace(isChatEdition: boolean, user?: CurrentUser) {
  if (isChatEdition) return "ShortRoot";
  return hasDramaTab(user) ? "WebSeries" : "WebSeriesPlayer";
}
