import { StyleSheet } from "react-native";
import { Button } from "react-native-paper";

interface RowButtonProps {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/** What can be done with one row. */
export function RowButton({ text, disabled, onPress }: RowButtonProps) {
  return (
    <Button
      compact
      mode="outlined"
      disabled={disabled}
      contentStyle={styles.button}
      labelStyle={styles.text}
      onPress={onPress}
    >
      {text}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { height: 44 },
  text: { marginHorizontal: 16 },
});
