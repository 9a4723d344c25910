/*
 * Sets a line of text, looked up with `message`, above a button that hands its press to
 * `downloadNabri`. The caller can change the button's label but not the line above it.
 */
import { Button, downloadNabri, message } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

/** The sibling chat app, where red packets and the shop's help wait. */
export function NabriOffer({ label = "Download" }: { label?: string }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.offer}>
      <Text style={[styles.text, { color: colors.onSurfaceVariant }]}>{message("VlB/ep")}</Text>
      <Button onPress={downloadNabri}>{label}</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  offer: { alignItems: "center", gap: 4, paddingTop: 8 },
  text: { textAlign: "center" },
});
