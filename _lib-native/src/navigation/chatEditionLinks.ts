import type { LinkScreens } from "./linkTable";

/** Links to the chat edition's screens, for builds of this app that hold them. */
export const chatEditionLinks: LinkScreens = {
  ShortRoot: {
    screens: {
      ShortPublishHome: { screens: { ShortPublishScreen: "shorts/publish" } },
      ShortMine: { screens: { ShortMineScreen: "shorts/mine" } },
    },
  },
  VelkoReceive: "page/velko/receive",
  VideoRecord: "screens/VideoRecordScreen",
};
