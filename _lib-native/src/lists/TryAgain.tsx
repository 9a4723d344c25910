import { StyleSheet, View } from "react-native";
import { Button, Text } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";

/** Offered wherever a load did not get through. */
export function TryAgain({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.block}>
      <Text variant="bodyLarge">{ownText("loadFailed")}</Text>
      <Button mode="outlined" onPress={onPress}>
        {ownText("tryAgain")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: "center", justifyContent: "center", gap: 12, padding: 48 },
});
