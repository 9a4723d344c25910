import type { View } from "react-native";

/** Takes a view away from the keyboard until the returned function is called. */
// On phones `importantForAccessibility` does it, and their readers look for what is left by themselves.
export const coverView = (_view: View | null) => () => undefined;

/** Leads whoever reads by ear, or uses the keyboard, to what has opened. */
export const enterView = (_view: View | null, _onEscape: () => void) => () => undefined;
