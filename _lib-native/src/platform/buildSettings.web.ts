import Constants from "expo-constants";

import type { BuildSettings } from "./buildSettings";

/** A test drives the built app against servers of its own and names them before the app loads. */
const named = (globalThis as { lumoraSettings?: Partial<BuildSettings> }).lumoraSettings;

export const buildSettings = { ...Constants.expoConfig?.extra, ...named } as BuildSettings;
