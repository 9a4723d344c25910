/*
 * Asks the server whether the given code opens the developer page, and only then draws the
 * settings. Those write the chosen transport to the stored config, show the chat's connection
 * status and hold the log controls. Choosing a transport does not reconnect by itself here;
 * getAppConfigWithMqtt picks it up for the next connection.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { RadioRow } from "../components/RadioRow";
import { useDevModeConfig } from "../config/devMode";
import { message } from "../i18n/texts";
import { useChatStatus } from "../messenger/connection/chatStatus";
import { DevLog } from "./DevLog";
import { useServerDevMode } from "./useServerDevMode";

/** Chooses the chat's transport and collects the log, for whom the server lets in. */
export function DevMode({ route }: { route: { params?: { code?: string } } }) {
  const { data } = useServerDevMode({ code: route.params?.code });

  // Nothing is drawn while the answer is pending, missing or anything but true. Settings is a
  // component of its own, so its hooks run only after that.
  return data?.payload?.enable === true ? <Settings /> : null;
}

function Settings() {
  const [config, setConfig] = useDevModeConfig();
  const chatStatus = useChatStatus();

  // The updater awaits the latest record and changes one field, so logEnabled survives. A stored
  // value other than these two leaves both rows unchecked.
  const transport = (mqttConnectType: string, label: string) => (
    <RadioRow
      trailing
      label={label}
      checked={config.mqttConnectType === mqttConnectType}
      onPress={() => void setConfig(async (before) => ({ ...(await before), mqttConnectType }))}
    />
  );

  // An empty chat status hides its row; otherwise one sign picks the first text and any other
  // status the second.
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <Text>{message("595fH2")}:</Text>
        {transport("mqtts", message("oTRIId"))}
        {transport("wss", message("HlozVU"))}
      </View>
      {chatStatus !== "" && (
        <View style={styles.row}>
          <Text>{message("ZotcPk")}</Text>
          <Text style={styles.status}>{message(chatStatus === "🛜" ? "i9FbxI" : "D+G4p9")}</Text>
        </View>
      )}
      <View style={styles.log}>
        <DevLog />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "center", paddingHorizontal: 20 },
  row: { flexDirection: "row", alignItems: "center", flexWrap: "wrap" },
  status: { marginLeft: 12 },
  log: { marginTop: 50 },
});
