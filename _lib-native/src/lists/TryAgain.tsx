import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { Button } from "../components/Button";
import { Spinner } from "../components/Spinner";
import { ownText } from "../i18n/ownTexts";
import type { Retry } from "../visit/useRetry";

interface TryAgainProps {
  onPress: Retry;
  /** Turns while the answer may still come. */
  ring?: ReactNode;
}

/** Offered wherever a load did not get through, or keeps people waiting for long. */
export function TryAgain({ onPress, ring = <Spinner /> }: TryAgainProps) {
  return (
    <View style={styles.block}>
      {onPress.isLate ? ring : <Text variant="bodyLarge">{ownText("loadFailed")}</Text>}
      <Button mode="outlined" onPress={onPress}>
        {ownText("tryAgain")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: "center", justifyContent: "center", gap: 12, padding: 48 },
});
