import { StyleSheet } from "react-native";
import { Button } from "react-native-paper";

/** What can be done with one row. */
export function RowButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Button
      compact
      mode="outlined"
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
