import { useTheme, type MD3Theme } from "react-native-paper";

/** The app's colour as a ground for white texts; in the dark scheme that is its deep tone. */
export function useGround(): string {
  const { colors, dark } = useTheme<MD3Theme>();
  return dark ? colors.primaryContainer : colors.primary;
}
