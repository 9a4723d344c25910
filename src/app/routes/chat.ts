import { ChatListMenu, ChatScreen, FavoriteScreen, loadable, message } from "lib-native";
import { createElement } from "react";

import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The id of the chat's row in the chat book. There is one such screen; it follows its params. */
      Chat: { id?: string } | undefined;
      ChatList: undefined;
      Favorite: undefined;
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
} satisfies RouteTable;
