import { loadable } from "lib-native";

/** The first tab's page, on its way while it is still being asked who is logged in. */
export const FirstTab = loadable(() => import("../areas/shop/home/HomePage"));

// Whoever draws it tells of a failure.
FirstTab.load().catch(() => undefined);
