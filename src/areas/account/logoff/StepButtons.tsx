import { Button } from "lib-native";
import { StyleSheet, View } from "react-native";

interface StepButtonsProps {
  left: string;
  right: string;
  disabled?: boolean;
  /** The step on the right is on its way already. */
  waits?: boolean;
  onLeft: () => void;
  onRight: () => void;
}

/** Turning back, and going on towards the deletion. */
export function StepButtons(props: StepButtonsProps) {
  const { left, right, disabled = false, waits = false, onLeft, onRight } = props;

  return (
    <View style={styles.buttons}>
      <Button mode="contained" style={styles.half} onPress={onLeft}>
        {left}
      </Button>
      <Button
        mode="outlined"
        loading={waits}
        disabled={disabled || waits}
        style={styles.half}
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
});
