/*
 * Fills its parent with one centred message, which the code screens show in place of a group when
 * a code has expired.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { message } from "../../i18n/texts";

export const ExpiredCode = () => (
  <View style={styles.middle}>
    <Text style={styles.text}>{message("hv0paC")}</Text>
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  text: { fontSize: 24, lineHeight: 36, textAlign: "center" },
});
