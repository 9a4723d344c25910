/*
 * Lets the person choose the longest take, 15 or 60, and switch the grid lines. Both choices go
 * straight into the shared taking configuration, from which the rows are drawn again, so closing
 * the sheet has nothing to confirm or undo.
 */
import { useEffect } from "react";
import { Keyboard } from "react-native";
import { Chip, Switch, useTheme } from "react-native-paper";

import { BottomSheet } from "../../dialogs/BottomSheet";
import { message } from "../../i18n/texts";
import { setTakingConfigItem, useTakingConfig } from "../capture";
import { SettingRow } from "../SettingRow";

const lengths = [15, 60];
/**
 * Only changes the shared item; the sheet goes once the parent passes the new value down as
 * `configSheetVisible`.
 */
const close = () => void setTakingConfigItem("visible", false);

/** How long a take may be, and whether lines help to hold the phone straight. */
export function ShortTakingConfigBottomSheet({
  configSheetVisible,
}: {
  configSheetVisible: boolean;
}) {
  const { colors } = useTheme();
  const { maxVideoDuration, gridLine } = useTakingConfig();
  // Runs on opening and not on closing: a keyboard still up could cover a sheet at the bottom of
  // the screen.
  useEffect(() => {
    if (configSheetVisible) Keyboard.dismiss();
  }, [configSheetVisible]);

  return (
    <BottomSheet visible={configSheetVisible} height={160} onDismiss={close}>
      <SettingRow icon="clock-outline" title={message("ZKxnye")}>
        {lengths.map((length) => {
          // Compared with the stored length, so no chip is filled while that is neither 15 nor 60.
          const chosen = length === maxVideoDuration;
          return (
            <Chip
              key={length}
              selected={chosen}
              mode="outlined"
              showSelectedCheck={false}
              style={chosen && { backgroundColor: colors.primary }}
              textStyle={chosen && { color: colors.onPrimary }}
              onPress={() => void setTakingConfigItem("maxVideoDuration", length)}
            >
              {String(length)}
            </Chip>
          );
        })}
      </SettingRow>
      <SettingRow icon="grid" title={message("IpBq+m")}>
        <Switch
          value={gridLine}
          accessibilityLabel={message("IpBq+m")}
          onValueChange={() => void setTakingConfigItem("gridLine", !gridLine)}
        />
      </SettingRow>
    </BottomSheet>
  );
}
