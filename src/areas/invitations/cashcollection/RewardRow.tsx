import { StyleSheet, View } from "react-native";
import { Button, Text } from "react-native-paper";

interface RewardRowProps {
  text?: string;
  button?: string;
  loading?: boolean;
  onPress: () => void;
}

/** Something that can be had, and the button for it. */
export function RewardRow({ text, button, loading, onPress }: RewardRowProps) {
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{text}</Text>
      <Button
        mode="contained-tonal"
        loading={loading}
        style={styles.button}
        contentStyle={styles.buttonContent}
        onPress={onPress}
      >
        {button}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  text: { flex: 1 },
  button: { maxWidth: "50%" },
  buttonContent: { height: 44 },
});
