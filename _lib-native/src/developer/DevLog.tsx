/*
 * Lets a developer turn logging on or off, share the log file, or clear it after a question. The
 * switch shows the stored setting and writes it back through the config module, so the setting
 * outlasts this screen. Sharing and clearing go straight to the log module.
 */
import { StyleSheet, View } from "react-native";
import { Switch, Text } from "react-native-paper";

import { Button } from "../components/Button";
import { saveDevModeConfigLogEnabled, useDevModeConfig } from "../config/devMode";
import { useQuestion } from "../dialogs/useQuestion";
import { message } from "../i18n/texts";
import { clearLog, shareLogFile } from "../log/log";
import { addToast } from "../toast/toast";

/** Switches, shares and clears the diagnostic log. */
export function DevLog() {
  const [{ logEnabled }] = useDevModeConfig();
  // The hook returns the dialog as an element, which must be drawn below or the question would not
  // appear.
  const [ask, dialog] = useQuestion();

  const clear = () => {
    clearLog();
    addToast(message("K8jZ8d"));
  };
  // Only the second answer has an act; the first leaves the log as it is.
  const askToClear = () =>
    ask({
      text: message("L27qwU"),
      answers: [{ text: message("jxD+iQ") }, { text: message("6Ql6i3"), act: clear }],
    });

  // The switch writes the opposite of the value last drawn, and the new value comes back through
  // the atom.
  return (
    <View style={styles.row}>
      <Text>{message("sxT1hR")}</Text>
      <View style={styles.column}>
        <View style={styles.toggle}>
          <Text>{message("8PhKGw")}</Text>
          <Switch
            accessibilityLabel={message("8PhKGw")}
            value={logEnabled}
            onValueChange={() => saveDevModeConfigLogEnabled(!logEnabled)}
          />
        </View>
        <Button mode="contained" onPress={() => void shareLogFile()}>
          {message("UAQYAP")}
        </Button>
        <Button mode="contained" onPress={askToClear}>
          {message("3cOvEn")}
        </Button>
      </View>
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between" },
  column: { gap: 30 },
  toggle: { flexDirection: "row", alignItems: "center", gap: 12 },
});
