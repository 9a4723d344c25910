import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Dialog, Switch, Text } from "react-native-paper";

import { saveDevModeConfigLogEnabled, useDevModeConfig } from "../config/devMode";
import { ScreenDialog } from "../dialogs/ScreenDialog";
import { message } from "../i18n/texts";
import { clearLog, shareLogFile } from "../log/log";
import { addToast } from "../toast/toast";

/** Switches, shares and clears the diagnostic log. */
export function DevLog() {
  const [{ logEnabled }] = useDevModeConfig();
  const [asking, setAsking] = useState(false);
  const close = () => setAsking(false);

  const clear = () => {
    close();
    clearLog();
    addToast(message("K8jZ8d"));
  };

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
        <Button mode="contained" onPress={() => setAsking(true)}>
          {message("3cOvEn")}
        </Button>
      </View>
      <ScreenDialog visible={asking} onDismiss={close}>
        <Dialog.Content>
          <Text>{message("L27qwU")}</Text>
        </Dialog.Content>
        <Dialog.Actions>
          <Button onPress={close}>{message("jxD+iQ")}</Button>
          <Button onPress={clear}>{message("6Ql6i3")}</Button>
        </Dialog.Actions>
      </ScreenDialog>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between" },
  column: { gap: 30 },
  toggle: { flexDirection: "row", alignItems: "center", gap: 12 },
});
