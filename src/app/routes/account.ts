import { strings } from "lib-native";
import { lazy } from "react";

import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Login: undefined;
    }
  }
}

export const accountRoutes = {
  Login: {
    screen: lazy(() => import("../../pages/login/LoginPage")),
    title: () => strings("login_title"),
  },
} satisfies RouteTable;
