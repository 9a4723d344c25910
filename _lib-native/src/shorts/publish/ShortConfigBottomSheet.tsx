/*
 * Shows a switch for each thing others may do with the short. The switches read the shared short
 * config, while the request is built from the publish form, so a flip has to write to both. The
 * sheet keeps no state of its own: the parent decides whether it is visible, and the back button
 * and the dismissal both end in the same callback.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, Switch, Text, useTheme, type MD3Theme } from "react-native-paper";

import { BottomSheet } from "../../dialogs/BottomSheet";
import { ownText } from "../../i18n/ownTexts";
import { message, type MessageId } from "../../i18n/texts";
import { setShortConfigItem, useShortConfig, type ShortConfigValues } from "../capture";
import { SettingRow } from "../SettingRow";
import { yesOrNo, type PublishForm } from "./publishForm";

/**
 * The sheets in accessSheets take these props too, which lets the publish page build them in one
 * place.
 */
export interface SettingsSheetProps {
  form: PublishForm;
  configSheetVisible: boolean;
  configSheetCallback: () => void;
}

interface Row {
  title: MessageId;
  icon: string;
  cell: keyof ShortConfigValues;
  /**
   * The request field that belongs to the cell. The config holds a boolean and the request a "Y"
   * or "N", so the two names must be paired correctly in each row.
   */
  field: "downloadPermission" | "commentPermission" | "forwardPermission";
}

/**
 * The order here is the order on the sheet. The cell also serves as the React key, so no two rows
 * may share one.
 */
const rows: Row[] = [
  { title: "AeD6mc", icon: "download", cell: "canDownload", field: "downloadPermission" },
  { title: "/ze5Um", icon: "comment-outline", cell: "canComment", field: "commentPermission" },
  { title: "XrWvpw", icon: "sync", cell: "canTransfer", field: "forwardPermission" },
];

/** What others may do with the short. */
export function ShortConfigBottomSheet(props: SettingsSheetProps) {
  const { form, configSheetVisible, configSheetCallback } = props;
  const { colors } = useTheme<MD3Theme>();
  const config = useShortConfig();

  // The new value is the opposite of the config as last drawn; the switch's own argument is not
  // used. With canDownload true, a flip stores false and puts "N" into downloadPermission.
  const toggle = async ({ cell, field }: Row) => {
    const allowed = !config[cell];
    // The config is written first and awaited. If that write rejects, the form keeps its old value
    // and does not run ahead of what the switch shows.
    await setShortConfigItem(cell, allowed);
    form.change(field, yesOrNo(allowed));
  };

  return (
    <BottomSheet visible={configSheetVisible} height={300} onDismiss={configSheetCallback}>
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={ownText("back")}
          hitSlop={{ left: 15, right: 15, top: 25, bottom: 25 }}
          style={styles.back}
          onPress={configSheetCallback}
        >
          <Icon source="chevron-left" size={28} color={colors.onSurface} />
        </Pressable>
        <Text variant="titleMedium">{message("n/fgbm")}</Text>
      </View>
      {rows.map((row) => (
        <SettingRow key={row.cell} icon={row.icon} title={message(row.title)}>
          <Switch
            value={config[row.cell]}
            accessibilityLabel={message(row.title)}
            onValueChange={() => void toggle(row)}
          />
        </SettingRow>
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  header: { height: 36, alignItems: "center", justifyContent: "center" },
  back: { position: "absolute", left: 16 },
});
