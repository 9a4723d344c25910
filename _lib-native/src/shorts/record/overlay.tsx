import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { ComponentProps, ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

/** Light in both schemes: what is drawn in it lies over the camera's picture. */
function useOverlayColor(): string {
  const { colors, dark } = useTheme<MD3Theme>();
  return dark ? colors.onBackground : colors.background;
}

interface OverlayIconProps {
  name: ComponentProps<typeof MaterialCommunityIcons>["name"];
  size: number;
}

export function OverlayIcon({ name, size }: OverlayIconProps) {
  return (
    <MaterialCommunityIcons
      name={name}
      size={size}
      color={useOverlayColor()}
      style={styles.shade}
    />
  );
}

export function OverlayText({ children }: { children: ReactNode }) {
  return (
    <Text
      variant="bodySmall"
      numberOfLines={1}
      style={[styles.text, styles.shade, { color: useOverlayColor() }]}
    >
      {children}
    </Text>
  );
}

interface OverlayButtonProps extends OverlayIconProps {
  label: string;
  onPress: () => void;
}

/** An icon with its name under it. */
export const OverlayButton = ({ label, onPress, ...icon }: OverlayButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.button}
    onPress={onPress}
  >
    <OverlayIcon {...icon} />
    <OverlayText>{label}</OverlayText>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 60, minHeight: 44, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" },
  // Whatever the camera looks at may be as light as the letters.
  shade: { textShadowColor: "rgba(0, 0, 0, 0.7)", textShadowRadius: 4 },
});
