/*
 * Draws the price bands as a table: a row of headings, then whatever rows priceRows makes of the
 * prices. All the rules about bands are in priceRows; here the cells are only placed.
 */
import { strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { PriceTable } from "../cashCollection";
import { priceRows } from "./rewardRules";

/** What a friend brings, by how many have registered in the month. */
export function PriceList({ prices }: { prices?: PriceTable | null }) {
  const { colors } = useTheme<MD3Theme>();
  // The order has to match the cells of priceRows, as in "200-999", "1,500" and an empty third.
  const headings = [
    strings("cashcollection_RegistrationNumber"),
    strings("cashcollection_Registration_unit_price"),
    strings("cashcollection_Application_unit_price"),
  ];

  // An empty list of bands leaves the headings alone. Rows and cells hold no state, so their
  // position serves as key. The first row is shaded, then every second one.
  return (
    <View>
      <View style={styles.row}>
        {headings.map((heading) => (
          <Text
            key={heading}
            variant="labelMedium"
            style={[styles.cell, { color: colors.onSurfaceVariant }]}
          >
            {heading}
          </Text>
        ))}
      </View>
      {priceRows(prices ?? {}).map((cells, place) => (
        <View key={place} style={[styles.row, place % 2 === 0 && striped(colors)]}>
          {cells.map((cell, column) => (
            <Text key={column} style={styles.cell}>
              {cell}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const striped = (colors: MD3Theme["colors"]) => ({ backgroundColor: colors.elevation.level2 });

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, padding: 8, borderRadius: 8 },
  cell: { flex: 1, textAlign: "center" },
});
