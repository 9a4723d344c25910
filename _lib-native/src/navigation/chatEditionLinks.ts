import type { LinkScreens } from "./linkTable";

/**
 * Links to the chat edition's screens, for builds of this app that hold them. `npm start` prints them,
 * since no button leads there.
 */
export const chatEditionLinks: LinkScreens = {
  NabriChatList: "nabri/chats",
  FriendsCircleVideo: "nabri/friends-circle/video",
  VelkoReceive: "page/velko/receive",
  ShortRoot: {
    screens: {
      ShortPublishHome: { screens: { ShortPublishScreen: "shorts/publish" } },
      ShortMine: { screens: { ShortMineScreen: "shorts/mine" } },
    },
  },
};

/** The paths of a table, those of inner screens included. */
export const pathsOf = (screens: LinkScreens): string[] =>
  Object.values(screens).flatMap((entry) =>
    typeof entry === "string" ? [entry] : pathsOf(entry.screens),
  );
