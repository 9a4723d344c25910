/*
 * Draws a radio group for each specification and turns a tap into a new selection. The rules for
 * what fits together come from skuChoice; this component holds no state, and the parent keeps the
 * selection.
 */
import { recordsOf } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import type { ProductDetail } from "../../../store/productRecords";
import { Choice } from "./Choice";
import { chooseValue, isAvailable } from "./skuChoice";

interface SpecGroupsProps {
  data: ProductDetail;
  /** The chosen value of each group. */
  selected: number[];
  /** Told of what changes the selection. */
  onSelect: (selected: number[]) => void;
}

/** What a product comes in, one value of each group to be chosen. */
export function SpecGroups({ data, selected, onSelect }: SpecGroupsProps) {
  // Gets no selection back when the value is already chosen or no SKU has it beside the earlier
  // groups, and then leaves the parent alone.
  const press = (group: number, value: number) => {
    const selection = chooseValue(data.jsonSkus, selected, group, value);
    if (selection) onSelect(selection);
  };

  // Only entries marked isSelected appear. A group's place is also its place in selected, so the
  // order of the groups must match that of the ids.
  return recordsOf(data.specificationItems).map(({ name, entries }, group) => (
    <View key={group} accessibilityRole="radiogroup" style={styles.group}>
      <Text variant="titleSmall">{name}</Text>
      <View style={styles.values}>
        {recordsOf(entries)
          .filter(({ isSelected }) => isSelected)
          .map(({ id, value }) => (
            <Choice
              key={id}
              text={value}
              chosen={selected[group] === id}
              disabled={!isAvailable(data.jsonSkus, selected, group, id)}
              onPress={() => press(group, id)}
            />
          ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  values: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
