/*
 * Draws a list of options in a sheet at the lower edge of the screen and hands the chosen one to
 * its owner. The sheet holds its own open state and registers a function that opens it, so the
 * opener needs only the id. A pick or a dismissal closes it.
 */
import { useEffect, useState } from "react";
import { FlatList, StyleSheet, useWindowDimensions } from "react-native";
import { Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Spinner } from "../components/Spinner";
import { ScreenModal } from "../dialogs/ScreenModal";
import { ownText } from "../i18n/ownTexts";
import { registerPicker } from "./pickerSheets";

/**
 * The list draws only the name; the value goes along to `onPick` with the rest of the item.
 */
export interface PickerItem {
  value: string | number;
  name: string;
}

interface ActionSheetPickerProps<Item extends PickerItem> {
  id: string;
  /**
   * While this is empty, the sheet shows a spinner or a text, depending on `loading`. Entries that
   * are there are drawn in either case.
   */
  data: readonly Item[];
  label?: string;
  /** The entries are on their way. */
  loading?: boolean;
  onPick: (item: Item) => void;
}

/** A list that rises from the bottom of the screen when `openPicker` names its id. */
export function ActionSheetPicker<Item extends PickerItem>(props: ActionSheetPickerProps<Item>) {
  const { id, data, label, loading, onPick } = props;
  const [open, setOpen] = useState(false);
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  // The sheet takes at most 0.6 of this, so 480 of 800, and follows when the window changes its
  // size.
  const { height } = useWindowDimensions();
  const close = () => setOpen(false);

  // The effect hands back what `registerPicker` returns, so a sheet that goes away or changes its
  // id leaves the register.
  useEffect(() => registerPicker(id, () => setOpen(true)), [id]);

  return (
    <ScreenModal
      visible={open}
      onDismiss={close}
      style={styles.wrapper}
      contentContainerStyle={[
        styles.sheet,
        {
          backgroundColor: colors.elevation.level2,
          paddingBottom: bottom + 8,
          maxHeight: height * 0.6,
        },
      ]}
    >
      {label ? (
        <Text variant="titleMedium" style={styles.title}>
          {label}
        </Text>
      ) : null}
      <FlatList
        data={data}
        ListEmptyComponent={
          loading ? (
            <Spinner style={styles.empty} />
          ) : (
            <Text variant="bodyLarge" style={[styles.empty, { color: colors.onSurfaceVariant }]}>
              {ownText("nothingYet")}
            </Text>
          )
        }
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => (
          <TouchableRipple
            accessibilityRole="button"
            style={styles.row}
            onPress={() => {
              // Comes first, so that the sheet closes even if `onPick` throws.
              close();
              onPick(item);
            }}
          >
            <Text variant="bodyLarge">{item.name}</Text>
          </TouchableRipple>
        )}
      />
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  wrapper: { justifyContent: "flex-end", marginBottom: 0 },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingTop: 12 },
  // Stands out from the entries, which are as large.
  title: { paddingHorizontal: 24, paddingVertical: 8, fontWeight: "700" },
  empty: { padding: 24, textAlign: "center" },
  row: { minHeight: 48, justifyContent: "center", paddingHorizontal: 24 },
});
