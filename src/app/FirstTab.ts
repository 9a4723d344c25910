import { loadable } from "lib-native";

import HomePage from "../areas/shop/home/HomePage";

/**
 * The first tab's page comes with the start script, and is first looked at when it is loaded: while it
 * is still being asked who is logged in.
 */
export const FirstTab = loadable(async () => ({ default: HomePage }));
