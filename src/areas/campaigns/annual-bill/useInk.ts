import { useTheme, type MD3Theme } from "react-native-paper";

/** For texts over the pictures, which are light in both schemes. */
export function useInk(): string {
  const { colors, dark } = useTheme<MD3Theme>();
  return dark ? colors.background : colors.onBackground;
}
