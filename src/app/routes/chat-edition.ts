import { ChatListScreen, hasChatEditionScreens, loadable, VelkoReceiveScreen } from "lib-native";

import type { RouteTable } from "./route";

/**
 * Screens that only the sibling chat edition has a way to. Local builds hold them, so that somebody
 * can open and test them here; a release does not.
 */
export const chatEditionRoutes: RouteTable = hasChatEditionScreens
  ? {
      NabriChatList: { screen: ChatListScreen, options: { headerShown: false } },
      FriendsCircleVideo: {
        screen: loadable(() => import("../../areas/chat/FriendsCircleVideo")),
        options: { headerShown: false },
      },
      VelkoReceive: { screen: VelkoReceiveScreen, options: { headerShown: false } },
    }
  : {};
