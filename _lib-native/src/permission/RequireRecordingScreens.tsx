/*
 * Full-page notices for a person who has not let the app use the camera or the microphone. Both
 * share one layout, and its button leads to the settings.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { Button } from "../components/Button";
import { message } from "../i18n/texts";
import { goToSettings } from "./goToSettings";

/** Stand in for a recording screen until the app may record. */
export const RequireCameraPermissionScreen = () => <Notice text={message("GrHWaV")} />;
export const RequireMicrophonePermissionScreen = () => <Notice text={message("M0293q")} />;

/**
 * Nothing here looks at the permission, so whoever shows the notice must also take it away.
 */
function Notice({ text }: { text: string }) {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{text}</Text>
      <Text style={styles.text}>{message("1H/hCc")}</Text>
      <Button onPress={() => void goToSettings()}>去设置</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24, gap: 12 },
  text: { textAlign: "center" },
});
