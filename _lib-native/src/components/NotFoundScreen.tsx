/*
 * Shows an error title and a button that leads to the "Root" route. Navigation goes through the
 * shared navigationRef module, so the page takes no props and can be drawn in place of any
 * content.
 */
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { message } from "../i18n/texts";
import { navigationReplace } from "../navigation/navigationRef";
import { Button } from "./Button";

/** In place of what is not there: a chat, a red packet, a series. */
export function NotFoundScreen() {
  const { colors } = useTheme();
  return (
    <View style={styles.page}>
      <Text variant="titleLarge" style={{ color: colors.error }}>
        {message("Y0r1/6")}
      </Text>
      <Button mode="contained" onPress={() => navigationReplace("Root")}>
        Go back!
      </Button>
    </View>
  );
}

/**
 * The named and the default export are the same component.
 */
export default NotFoundScreen;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 24, padding: 24 },
});
