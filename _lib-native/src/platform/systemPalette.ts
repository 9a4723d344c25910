import { getMaterial3Theme, isDynamicThemeSupported } from "@pchmn/expo-material3-theme";

/** The colours that Android 12 and later take from the person's wallpaper. */
export const systemPalette = isDynamicThemeSupported ? getMaterial3Theme() : undefined;
