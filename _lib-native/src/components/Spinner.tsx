import { ActivityIndicator, type ActivityIndicatorProps } from "react-native";
import { useTheme } from "react-native-paper";

/** Turns without the script thread, which is busy with what the person is waiting for. */
export function Spinner(props: ActivityIndicatorProps) {
  const { colors } = useTheme();
  return <ActivityIndicator color={colors.primary} {...props} />;
}
