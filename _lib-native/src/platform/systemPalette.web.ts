import type { Material3Theme } from "@pchmn/expo-material3-theme";

/** Browsers offer no palette. */
export const systemPalette: Material3Theme | undefined = undefined;
