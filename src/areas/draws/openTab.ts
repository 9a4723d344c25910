import { navigate, showWebSeries, showWithdraw, type CurrentUser } from "lib-native";

/** Opens a tab of the first screen, or its first one for a person who has no such tab. */
export function openTab(tab: "Lumora" | "WebSeries" | "Mine", user?: CurrentUser): void {
  const credit = showWithdraw(user);
  const isThere = { Lumora: credit, WebSeries: credit && showWebSeries(user), Mine: true }[tab];
  navigate("Root", { screen: isThere ? tab : "Home" });
}
