/*
 * Draws a column of buttons at the right edge for turning the camera, switching its light and
 * opening the settings sheet. Presses write to the capture module, and the hooks here draw the new
 * state from it.
 */
import { StyleSheet, View } from "react-native";

import { message } from "../../i18n/texts";
import {
  setShortSideBarConfig,
  setTakingConfigItem,
  useShortSideBarConfig,
  useShortStatus,
  useTakingConfig,
} from "../capture";
import { OverlayButton } from "./overlay";

/** How the camera films. While it does, it can only be turned. */
export function SideBar() {
  const status = useShortStatus();
  // The setter is handed the whole object, so each press spreads this one first; without that,
  // turning the camera would send no `flashed`.
  const config = useShortSideBarConfig();
  // Read for the cog, which toggles: pressed while the sheet is open, it closes it.
  const { visible } = useTakingConfig();
  const { facing, flashed } = config;
  // In any other status, such as "editing" or "publishing", the whole column goes.
  if (status !== "waiting" && status !== "taking") return null;

  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <OverlayButton
        name="camera-flip-outline"
        size={25}
        label={message("rUsh0p")}
        onPress={() =>
          void setShortSideBarConfig({ ...config, facing: facing === "back" ? "front" : "back" })
        }
      />
      {status === "waiting" && (
        <>
          <OverlayButton
            name={flashed === "on" ? "flash" : "flash-off"}
            size={25}
            label={message("WS+2Bd")}
            onPress={() =>
              void setShortSideBarConfig({ ...config, flashed: flashed === "on" ? "off" : "on" })
            }
          />
          <OverlayButton
            name="cog-outline"
            size={25}
            label={message("flJD55")}
            onPress={() => void setTakingConfigItem("visible", !visible)}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: "absolute", top: 45, right: 8, minWidth: 60, alignItems: "center", gap: 20 },
});
