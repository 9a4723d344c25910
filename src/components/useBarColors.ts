import { useTheme, type MD3Theme } from "react-native-paper";

/** What a tab's page draws at its top: the app's own colour, toned down in the dark, and what stands on it. */
export function useBarColors(): { bar: string; onBar: string } {
  const { dark, colors } = useTheme<MD3Theme>();
  return dark
    ? { bar: colors.elevation.level2, onBar: colors.onSurface }
    : { bar: colors.primary, onBar: colors.onPrimary };
}
