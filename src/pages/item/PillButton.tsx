/*
 * Wraps Paper's contained button in a fixed pill shape, leaving text, colours and outer style to
 * the caller.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { StyleSheet } from "react-native";
import { Button } from "react-native-paper";

interface PillButtonProps {
  text: string;
  color: string;
  textColor?: string;
  loading?: boolean;
  /**
   * Applied after the button's own style, so it can override the shape as well as add margins.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The way on from a product: coloured, so that it is found at once. */
export function PillButton({ text, color, textColor = "#FFFFFF", ...props }: PillButtonProps) {
  const { loading, style, onPress } = props;

  return (
    <Button
      mode="contained"
      compact
      buttonColor={color}
      textColor={textColor}
      loading={loading}
      onPress={onPress}
      style={[styles.button, style]}
      contentStyle={styles.content}
      labelStyle={styles.label}
    >
      {text}
    </Button>
  );
}

/**
 * The radius of 22 is half the height of 44, which makes the ends full half circles; change both
 * together.
 */
const styles = StyleSheet.create({
  button: { borderRadius: 22 },
  content: { height: 44 },
  label: { fontSize: 14, fontWeight: "700", marginVertical: 0 },
});
