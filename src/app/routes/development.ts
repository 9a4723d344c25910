import { loadable } from "lib-native";

import type { RouteTable } from "./route";

/** Screens for those who build the app; a release does not hold them. */
export const developmentRoutes: RouteTable = __DEV__
  ? {
      KitGallery: {
        screen: loadable(() => import("../../components/gallery/KitGallery")),
        title: () => "UI kit",
      },
    }
  : {};
