import {
  ChatListScreen,
  hasChatEditionScreens,
  loadable,
  ShortEditScreen,
  ShortPublishPageScreen,
  VelkoReceiveScreen,
} from "lib-native";

import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Holds the feed, the camera and the member's works. */
      ShortRoot: { screen: "WebSeries" | "ShortPublishHome" | "ShortMine" } | undefined;
      ShortPublishPage: undefined;
      ShortEdit: undefined;
    }
  }
}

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
      ShortRoot: {
        screen: loadable(() => import("../../areas/shorts/ShortRoot")),
        options: { headerShown: false },
      },
      ShortPublishPage: { screen: ShortPublishPageScreen, options: { headerShown: false } },
      ShortEdit: { screen: ShortEditScreen, options: { headerShown: false } },
    }
  : {};
