/*
 * Draws a button and an option sheet for each of the three area levels. All state is in `choice`:
 * a press lets it refill an empty level and opens the sheet with the same id, and a pick goes to
 * `choose`, which clears the levels below and loads the next one.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { message } from "../i18n/texts";
import { ActionSheetPicker } from "../pickers/ActionSheetPicker";
import { openPicker } from "../pickers/pickerSheets";
import type { AreaChoice } from "./useAreaChoice";

/**
 * The order counts, since the index here is the `place` in `choice.levels`. `word` is a function
 * so that the text is looked up at each drawing and not once when the module loads.
 */
const areas = [
  { id: "province", word: () => message("XgxmOg") },
  { id: "city", word: () => message("yIdVzD") },
  { id: "area", word: () => message("U/uk4N") },
];

interface AreaPickersProps {
  choice: AreaChoice;
  /** Stands where nothing is chosen yet; without it, the level's word. */
  placeholder?: string;
}

/** The three levels of a Thai address, side by side. */
export function AreaPickers({ choice, placeholder }: AreaPickersProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.row}>
      {areas.map(({ id, word }, place) => {
        // The form starts with three levels and `useAreaChoice` replaces them one for one, so
        // there is a level for each place.
        const { options, chosen, loading } = choice.levels[place]!;
        return (
          <View key={id} style={styles.cell}>
            <TouchableRipple
              accessibilityRole="button"
              accessibilityLabel={chosen ? `${word()}: ${chosen.name}` : word()}
              borderless
              style={[styles.picker, { borderColor: colors.outline }]}
              onPress={() => {
                // Sends a request only if the level is empty, not loading and, below the province,
                // has a chosen parent. Pressing the city first opens an empty sheet without asking
                // the server.
                choice.refill(place);
                openPicker(id);
              }}
            >
              <View style={styles.field}>
                <Text
                  variant="bodySmall"
                  numberOfLines={2}
                  style={[styles.text, !chosen && { color: colors.onSurfaceVariant }]}
                >
                  {chosen?.name ?? placeholder ?? word()}
                </Text>
                {!chosen && <Icon source="menu-down" size={18} color={colors.onSurfaceVariant} />}
              </View>
            </TouchableRipple>
            <ActionSheetPicker
              id={id}
              data={options}
              label={word()}
              loading={loading}
              onPick={(option) => choice.choose(place, option)}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Text fields leave this room above them for their labels.
  row: { flexDirection: "row", gap: 8, marginTop: 6 },
  cell: { flex: 1 },
  picker: { flexGrow: 1, minHeight: 50, borderWidth: 1, borderRadius: 4 },
  field: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 8,
  },
  text: { flexShrink: 1 },
});
