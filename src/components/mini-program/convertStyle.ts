import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";

/** A style that may also name its colour `background`, as web pages do. */
export type PageStyle = StyleProp<ViewStyle & { background?: ViewStyle["backgroundColor"] }>;

export function convertStyle(style?: PageStyle): ViewStyle | undefined {
  const flat = StyleSheet.flatten(style);
  if (!flat) return undefined;
  const { background, ...known } = flat;
  return background === undefined ? known : { ...known, backgroundColor: background };
}
