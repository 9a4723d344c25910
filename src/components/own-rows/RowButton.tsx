/*
 * Draws a compact outlined button whose look is fixed here, so a caller chooses only its text, its
 * press handler and whether it is disabled.
 */
import { Button } from "lib-native";
import { StyleSheet } from "react-native";

interface RowButtonProps {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/** What can be done with one row. */
export function RowButton({ text, disabled, onPress }: RowButtonProps) {
  return (
    <Button compact mode="outlined" disabled={disabled} labelStyle={styles.text} onPress={onPress}>
      {text}
    </Button>
  );
}

const styles = StyleSheet.create({
  text: { marginHorizontal: 16 },
});
