import { loadable, strings } from "lib-native";

import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      AuthInfo: undefined;
      AuthSuccess: undefined;
    }
  }
}

export const creditRoutes = {
  AuthInfo: {
    screen: loadable(() => import("../../areas/credit/verification/AuthInfoScreen")),
    title: () => strings("member_auth_authInfo"),
  },
  AuthSuccess: {
    screen: loadable(() => import("../../areas/credit/verification/AuthSuccessScreen")),
    title: () => strings("member_auth_authInfoSuccess"),
  },
} satisfies RouteTable;
