import { navigate, showWebSeries, showWithdraw, type CurrentUser } from "lib-native";

export type CreditTab = "Lumora" | "WebSeries" | "Mine";

/** The tab, or the first one for a person who has no such tab. */
export function tabOf(tab: CreditTab, user?: CurrentUser): CreditTab | "Home" {
  const credit = showWithdraw(user);
  const isThere = { Lumora: credit, WebSeries: credit && showWebSeries(user), Mine: true }[tab];
  return isThere ? tab : "Home";
}

export const openTab = (tab: CreditTab, user?: CurrentUser): void =>
  navigate("Root", { screen: tabOf(tab, user) });
