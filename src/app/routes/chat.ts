import {
  ChatListMenu,
  ChatScreen,
  FavoriteScreen,
  loadable,
  message,
  TransferRosterScreen,
  type TransferOption,
} from "lib-native";
import { createElement } from "react";

import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The id of the chat's row in the chat book. There is one such screen; it follows its params. */
      Chat: { id?: string } | undefined;
      ChatList: undefined;
      Favorite: undefined;
      /** Messages to send on; whoever opens it names them. */
      TransferUser: { option: TransferOption };
    }
  }
}

export const chatRoutes = {
  // Its title is that of the chat.
  Chat: { screen: ChatScreen },
  ChatList: {
    screen: loadable(() => import("../../areas/chat/ChatListScreen")),
    title: () => message("kKqrll"),
    options: { headerRight: () => createElement(ChatListMenu) },
  },
  Favorite: { screen: FavoriteScreen, title: () => message("2D/3ml") },
  // Its title tells whether one chat may be chosen or several.
  TransferUser: { screen: TransferRosterScreen },
} satisfies RouteTable;
