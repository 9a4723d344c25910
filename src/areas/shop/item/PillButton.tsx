import { Button } from "lib-native";
import type { StyleProp, ViewStyle } from "react-native";
import { StyleSheet } from "react-native";

const white = "#FFFFFF";

interface PillButtonProps {
  text: string;
  color: string;
  textColor?: string;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The way on from a product: coloured, so that it is found at once. */
export function PillButton({ text, color, textColor = white, ...props }: PillButtonProps) {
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
      labelStyle={[styles.label, textColor === white && styles.edged]}
    >
      {text}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 22 },
  label: { fontSize: 14, fontWeight: "700", marginVertical: 0 },
  // White alone is hard to make out on amber.
  edged: {
    textShadowColor: "rgba(90, 45, 0, 0.65)",
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 3,
  },
});
