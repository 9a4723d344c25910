/*
 * Supplies the root stack's general entries: the tab navigator, a developer screen and the
 * not-found page. BottomTabNavigator is imported directly, while NotFoundScreen is imported on
 * demand.
 */
import { DevMode, loadable, message } from "lib-native";

import { BottomTabNavigator } from "../BottomTabNavigator";
import type { TabName } from "../tabs";
import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** With a tab, that tab comes forward. */
      Root: { screen: TabName; params?: object } | undefined;
      /**
       * The code is required, so typed calls cannot open this screen without one.
       */
      DevMode: { code: string };
      NotFound: undefined;
    }
  }
}

export const shellRoutes = {
  Root: {
    screen: BottomTabNavigator,
    title: () => message("C+C8iQ"),
    options: { headerShown: false },
  },
  DevMode: { screen: DevMode, title: () => "Hello" },
  NotFound: {
    screen: loadable(() => import("../NotFoundScreen")),
    title: () => "Oops!",
  },
} satisfies RouteTable;
