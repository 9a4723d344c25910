/*
 * Describes the app's tabs and chooses which of them a person sees. The table holds the screen,
 * the label and the press handler of each tab, while tabsFor returns names alone, in display
 * order, to be looked up in the table.
 */
import type Ionicons from "@expo/vector-icons/Ionicons";
import {
  flushPointBalanceQuery,
  hasDramaTab,
  loadable,
  message,
  showWithdraw,
  strings,
  WebSeriesScreen,
  type CurrentUser,
} from "lib-native";
import type { ComponentProps } from "react";

import { flushMemberSpreadPeriod } from "../areas/account/memberSpreadPeriod";
import { FirstTab } from "./FirstTab";
import type { AppRoute } from "./routes/route";

type IconName = ComponentProps<typeof Ionicons>["name"];

/**
 * Labels are functions, so their text is looked up when a tab is drawn, not when the module loads.
 */
interface Tab {
  screen: AppRoute["screen"];
  label: () => string;
  /** Absent where the product's own picture stands. */
  icon?: { focused: IconName; other: IconName };
  onPress?: () => unknown;
}

export const tabs = {
  Home: {
    screen: FirstTab,
    label: () => strings("tab_home"),
    icon: { focused: "home", other: "home-outline" },
    onPress: flushMemberSpreadPeriod,
  },
  Category: {
    screen: loadable(() => import("../areas/shop/CatePage")),
    label: () => strings("tab_cate"),
    icon: { focused: "apps", other: "apps-outline" },
  },
  Lumora: {
    screen: loadable(() => import("../areas/credit/credit-tab/LumoraScreen")),
    // Has no icon entry, so whoever draws the tabs must cope with its absence.
    label: () => "My Credit",
  },
  WebSeries: {
    screen: WebSeriesScreen,
    label: () => message("2XDH6t"),
    icon: { focused: "play-circle-sharp", other: "play-circle-outline" },
    onPress: flushPointBalanceQuery,
  },
  Cart: {
    screen: loadable(() => import("../areas/orders/cart/CartPage")),
    label: () => strings("cart_title"),
    icon: { focused: "cart", other: "cart-outline" },
  },
  Mine: {
    screen: loadable(() => import("../areas/account/mine/MinePage")),
    label: () => strings("tab_person"),
    icon: { focused: "person", other: "person-outline" },
    onPress: flushMemberSpreadPeriod,
  },
} satisfies Record<string, Tab>;

/**
 * Follows the table by itself: satisfies keeps the keys exact, whereas an annotation as a Record
 * would turn this type into string.
 */
export type TabName = keyof typeof tabs;

/** The tabs that this member, or a guest, sees. */
export function tabsFor(user?: CurrentUser): TabName[] {
  // WebSeries and Cart share one place, so exactly one of them appears. A user with showWithdraw
  // true and hasDramaTab false gets Home, Category, Lumora, Cart, Mine.
  return [
    "Home",
    "Category",
    ...(showWithdraw(user) ? (["Lumora"] as const) : []),
    hasDramaTab(user) ? "WebSeries" : "Cart",
    "Mine",
  ];
}
