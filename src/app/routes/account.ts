/*
 * Lists the account, help and message pages of the root stack and declares the params they take.
 * Navigation calls are checked against the global list of names; the table then supplies the page
 * under that name, with its title and, for two pages, an id made from the params. Page modules are
 * named inside import() callbacks, so loading this table does not by itself load them.
 */
import { loadable, strings } from "lib-native";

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
      HelpCenter: undefined;
      MessagePage: undefined;
      MessageViewPage: { messageGroupId?: number | string };
      SigninPage: undefined;
      ReceivePage: undefined;
      Logoff: undefined;
    }
  }
}

export const accountRoutes = {
  Login: {
    screen: loadable(() => import("../../areas/account/login/LoginPage")),
    title: () => strings("login_title"),
  },
  UserRegisteredPage: {
    screen: loadable(() => import("../../areas/account/registered/RegisteredPage")),
    title: () => strings("register_title"),
  },
  ForgetPasswordPage: {
    screen: loadable(() => import("../../areas/account/ForgetPasswordPage")),
    title: () => strings("login_forget_title"),
  },
  ModifyPasswordPage: {
    screen: loadable(() => import("../../areas/account/ModifyPasswordPage")),
    title: () => strings("login_modify_title"),
  },
  Setting: {
    screen: loadable(() => import("../../areas/account/Setting")),
    title: () => strings("setting_title"),
  },
  EmailScreen: {
    screen: loadable(() => import("../../areas/account/EmailScreen")),
    title: () => strings("user_info_update_email"),
  },
  Help: {
    screen: loadable(() => import("../../areas/account/HelpPage")),
    // The number 7 and the text "7" both become "7", so they name one article. Without an id the
    // result stays undefined and not the text "undefined", so such a page has no id of its own.
    getId: ({ params }) => (params?.id === undefined ? undefined : String(params.id)),
  },
  HelpCenter: {
    screen: loadable(() => import("../../areas/account/HelpCenter")),
    title: () => strings("user_my_service"),
  },
  MessagePage: {
    screen: loadable(() => import("../../areas/account/messages/MessagePage")),
    title: () => strings("message_title"),
  },
  MessageViewPage: {
    screen: loadable(() => import("../../areas/account/messages/MessageViewPage")),
    title: () => strings("message_title"),
    // Params are loosely typed here, so renaming messageGroupId in the type above does not flag
    // this line; all groups would then get the id "undefined" and count as one page.
    getId: ({ params }) => String(params?.messageGroupId),
  },
  SigninPage: {
    screen: loadable(() => import("../../areas/account/signin/SigninScreen")),
    title: () => strings("user_signin_title"),
  },
  ReceivePage: {
    screen: loadable(() => import("../../areas/account/ReceivePage")),
    title: () => strings("member_receive_atitle"),
  },
  Logoff: {
    screen: loadable(() => import("../../areas/account/logoff/Logoff")),
    title: () => strings("log_off"),
  },
} satisfies RouteTable;
