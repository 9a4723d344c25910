import { hasDramaTab, showWithdraw } from "../config/memberGates";
import type { CurrentUser } from "../user/currentUser";
import { navigate } from "./navigationRef";

type CreditTab = "Lumora" | "WebSeries" | "Mine";

/** The tab, or the first one for a person who has no such tab. */
export function tabOf(tab: CreditTab, user?: CurrentUser): CreditTab | "Home" {
  const isThere = { Lumora: showWithdraw(user), WebSeries: hasDramaTab(user), Mine: true }[tab];
  return isThere ? tab : "Home";
}

export const openTab = (tab: CreditTab, user?: CurrentUser): void =>
  navigate("Root", { screen: tabOf(tab, user) });
