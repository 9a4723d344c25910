/*
 * Wraps the host's View and ScrollView so that a caller can ask for a themed ground. Both hand
 * their colour props to one hook, which picks the colour for the phone's scheme, and lay the
 * result under the caller's style. Text passes through unchanged.
 */
import {
  ScrollView as HostScrollView,
  Text,
  View as HostView,
  type ScrollViewProps,
  type ViewProps,
} from "react-native";

import { useThemeColor } from "./useThemeColor";

interface Themed {
  lightColor?: string;
  darkColor?: string;
  /** Paints the ground in the scheme's colour; the caller's own style still wins. */
  forceBackgroundColor?: boolean;
}

function useGround({ lightColor, darkColor, forceBackgroundColor }: Themed) {
  // Runs even when no ground is wanted, since hooks must be called in the same order on each
  // render.
  const backgroundColor = useThemeColor({ light: lightColor, dark: darkColor }, "background");
  return forceBackgroundColor ? { backgroundColor } : undefined;
}

export function View({
  style,
  lightColor,
  darkColor,
  forceBackgroundColor,
  ...props
}: Themed & ViewProps) {
  const ground = useGround({ lightColor, darkColor, forceBackgroundColor });
  return <HostView style={[ground, style]} {...props} />;
}

export function ScrollView({
  style,
  lightColor,
  darkColor,
  forceBackgroundColor,
  ...props
}: Themed & ScrollViewProps) {
  const ground = useGround({ lightColor, darkColor, forceBackgroundColor });
  return <HostScrollView style={[ground, style]} {...props} />;
}

export { Text };
