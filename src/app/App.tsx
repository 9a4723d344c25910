/*
 * Runs startUp once on import, before the wrapped app can draw.
 */
import { crashReporter } from "lib-native";

import { AppCommon } from "./AppCommon";
import { startUp } from "./startUp";

startUp();

export const App = crashReporter.wrap(AppCommon);
