import { StyleSheet, View } from "react-native";
import { Button } from "react-native-paper";

interface StepButtonsProps {
  left: string;
  right: string;
  disabled?: boolean;
  onLeft: () => void;
  onRight: () => void;
}

/** Turning back, and going on towards the deletion. */
export function StepButtons({ left, right, disabled, onLeft, onRight }: StepButtonsProps) {
  return (
    <View style={styles.buttons}>
      <Button mode="contained" style={styles.half} contentStyle={styles.button} onPress={onLeft}>
        {left}
      </Button>
      <Button
        mode="outlined"
        disabled={disabled}
        style={styles.half}
        contentStyle={styles.button}
        onPress={onRight}
      >
        {right}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 12, marginTop: 8 },
  half: { flex: 1 },
  button: { height: 48 },
});
