/*
 * Lists the permission entries in two groups. A "segment1" entry is a value the form can store at
 * once, and the current one carries a mark; a "segment2" entry has an arrow and is merely passed
 * on, so that the parent can open another sheet. Each choice and each dismissal ends in the
 * callback, because visibility and the current entry belong to the parent.
 */
import { StyleSheet } from "react-native";
import { List, Text, useTheme } from "react-native-paper";

import { BottomSheet } from "../../dialogs/BottomSheet";
import { message } from "../../i18n/texts";
import type { PermissionItem, PublishForm } from "./publishForm";

interface ShortPermissionBottomSheetProps {
  form: PublishForm;
  permissionSheetVisible: boolean;
  currentPermissionItem: PermissionItem;
  permissions: PermissionItem[];
  /** Called without an entry when the sheet is closed. */
  callback: (entry?: PermissionItem) => void;
}

/** Asks who may see the short. */
export function ShortPermissionBottomSheet(props: ShortPermissionBottomSheetProps) {
  const { form, permissionSheetVisible, currentPermissionItem, permissions, callback } = props;
  const { colors } = useTheme();
  // The form is written before the callback runs, so a parent that reads the form there finds the
  // new choice.
  const choose = (entry: PermissionItem) => {
    // The test also narrows the union: past it, the key is known to be a value of
    // visiblePermission. A "segment2" key leaves the form as it was.
    if (entry.type === "segment1") form.change("visiblePermission", entry.key);
    callback(entry);
  };
  // Keeps the order of the list within a group, whatever way the types are mixed. A type without
  // entries gives no rows: "ALL" and "PRIVATE" are both "segment1", so a list of these two fills
  // the first group and leaves the second empty.
  const ofType = (type: PermissionItem["type"]) =>
    permissions.filter((entry) => entry.type === type);

  return (
    <BottomSheet visible={permissionSheetVisible} height={170} onDismiss={() => callback()}>
      <Text variant="bodySmall" style={styles.note}>
        {message("b1P0ul")}
      </Text>
      {ofType("segment1").map((entry) => (
        <List.Item
          key={entry.key}
          title={message(entry.title)}
          style={styles.row}
          accessibilityState={{ selected: entry.key === currentPermissionItem.key }}
          right={({ style }) =>
            entry.key === currentPermissionItem.key ? (
              <List.Icon icon={entry.icon} color={colors.error} style={style} />
            ) : null
          }
          accessibilityRole="button"
          onPress={() => choose(entry)}
        />
      ))}
      {ofType("segment2").map((entry) => (
        <List.Item
          key={entry.key}
          title={message(entry.title)}
          style={styles.row}
          right={(side) => <List.Icon {...side} icon="chevron-right" />}
          accessibilityRole="button"
          onPress={() => choose(entry)}
        />
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, paddingBottom: 4 },
  row: { minHeight: 48, paddingVertical: 2 },
});
