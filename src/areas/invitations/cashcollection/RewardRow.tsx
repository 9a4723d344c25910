/*
 * Draws a text with a button beside it for the reward cards, and keeps no state: whether a claim
 * is running is told by its owner.
 */
import { Button } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

interface RewardRowProps {
  text?: string;
  button?: string;
  loading?: boolean;
  onPress: () => void;
}

/** Something that can be had, and the button for it. */
export function RewardRow({ text, button, loading, onPress }: RewardRowProps) {
  // The loading flag is only passed to the button; onPress is not held back here, so owners must
  // guard against a second claim.
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{text}</Text>
      <Button mode="contained-tonal" loading={loading} style={styles.button} onPress={onPress}>
        {button}
      </Button>
    </View>
  );
}

/**
 * The cap of half the width keeps a long label from pushing the text out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  text: { flex: 1 },
  button: { maxWidth: "50%" },
});
