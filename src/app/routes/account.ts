import { strings } from "lib-native";
import { lazy } from "react";

import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Login: undefined;
      UserRegisteredPage: undefined;
      ForgetPasswordPage: undefined;
      ModifyPasswordPage: undefined;
      Setting: undefined;
      EmailScreen: undefined;
      /** An article of the help centre; a link may come without its id. */
      Help: { id?: number | string };
    }
  }
}

export const accountRoutes = {
  Login: {
    screen: lazy(() => import("../../pages/login/LoginPage")),
    title: () => strings("login_title"),
  },
  UserRegisteredPage: {
    screen: lazy(() => import("../../pages/registered/RegisteredPage")),
    title: () => strings("register_title"),
  },
  ForgetPasswordPage: {
    screen: lazy(() => import("../../pages/forget-password/ForgetPasswordPage")),
    title: () => strings("login_forget_title"),
  },
  ModifyPasswordPage: {
    screen: lazy(() => import("../../pages/modify-password/ModifyPasswordPage")),
    title: () => strings("login_modify_title"),
  },
  Setting: {
    screen: lazy(() => import("../../screens/account/Setting")),
    title: () => strings("setting_title"),
  },
  EmailScreen: {
    screen: lazy(() => import("../../screens/account/EmailScreen")),
    title: () => strings("user_info_update_email"),
  },
  Help: {
    screen: lazy(() => import("../../pages/help/HelpPage")),
    getId: ({ params }) => (params?.id === undefined ? undefined : String(params.id)),
  },
} satisfies RouteTable;
