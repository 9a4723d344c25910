import type { View } from "react-native";

/** A phone leaves every drag to the app. */
export const keepDrags =
  (_view: View | null): (() => void) =>
  () =>
    undefined;
