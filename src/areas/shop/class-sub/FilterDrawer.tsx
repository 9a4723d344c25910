/*
 * Offers a kind of price and a range in a panel at the side, and opens the search page with them.
 * The choices live in the panel's own state until they are confirmed, while the search word is
 * taken from the cell that the header writes to. Clearing changes only that state, so the panel
 * stays open and nothing is searched.
 */
import { Button, cells, Layer, message, navigate, RadioRow, strings } from "lib-native";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, TextInput, useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { getWidthDp } from "../../../components";
import { searchInputAtom } from "./listCells";

interface FilterDrawerProps {
  visible: boolean;
  /** Only members with credit features pay down payments. */
  credit: boolean;
  /**
   * Called on confirming, on a press in the free space below the buttons, and by the surrounding
   * layer.
   */
  onClose: () => void;
}

/**
 * Prices stay texts from the field to the route, so that an empty or half-typed one can be kept. A
 * key is absent until its control is first used.
 */
interface Filter {
  searchPriceType?: string;
  startPrice?: string;
  endPrice?: string;
}

/** Finds goods in the whole shop by their price; the list behind it stays as it is. */
export function FilterDrawer({ visible, credit, onClose }: FilterDrawerProps) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  // Survives closing: the component stays mounted and merely draws nothing, so the choices are
  // there again when the panel opens.
  const [filter, setFilter] = useState<Filter>({});

  // Closes first, so that the panel is not still open when the member comes back. With 100 typed
  // as the lowest price and nothing else touched, the search page gets the keyword and startPrice
  // "100".
  const searchMoreSubmit = () => {
    onClose();
    navigate("CateSubPage", { keyword: cells.get(searchInputAtom), ...filter });
  };
  // The texts become empty and the kind goes back to PRICE, which unmarks DOWNPAYMENT.
  const searchMoreClear = () =>
    setFilter({ searchPriceType: "PRICE", startPrice: "", endPrice: "" });

  // Stands below the hooks, which React needs in the same number and order at every drawing,
  // whether the panel is visible or not.
  if (!visible) return null;
  return (
    <Layer open beside onClose={onClose}>
      <View style={[styles.panel, { backgroundColor: colors.surface, paddingTop: top + 16 }]}>
        <View accessibilityRole="radiogroup">
          <RadioRow
            trailing
            label={message("oEoK7o")}
            checked={filter.searchPriceType !== "DOWNPAYMENT"}
            onPress={() => setFilter({ ...filter, searchPriceType: "PRICE" })}
          />
          {credit && (
            <RadioRow
              trailing
              label={message("tuihZC")}
              checked={filter.searchPriceType === "DOWNPAYMENT"}
              onPress={() => setFilter({ ...filter, searchPriceType: "DOWNPAYMENT" })}
            />
          )}
        </View>
        <View style={styles.row}>
          <PriceField
            value={filter.startPrice}
            onChange={(startPrice) => setFilter({ ...filter, startPrice })}
          />
          <Text>----</Text>
          <PriceField
            value={filter.endPrice}
            onChange={(endPrice) => setFilter({ ...filter, endPrice })}
          />
        </View>
        <View style={[styles.row, styles.buttons]}>
          <Button
            mode="contained"
            style={styles.wide}
            labelStyle={styles.label}
            onPress={searchMoreSubmit}
          >
            {strings("public_action_confirm")}
          </Button>
          <Button
            mode="outlined"
            style={styles.wide}
            labelStyle={styles.label}
            onPress={searchMoreClear}
          >
            {strings("public_action_clear")}
          </Button>
        </View>
        <Pressable testID="drawer-rest" style={styles.rest} onPress={onClose} />
      </View>
    </Layer>
  );
}

/**
 * The missing value of an untouched filter becomes "", which keeps the field controlled from its
 * first drawing. The keyboard is numeric, but the text is passed on unchecked, with at most nine
 * characters.
 */
const PriceField = ({
  value = "",
  onChange,
}: {
  value?: string;
  onChange: (t: string) => void;
}) => (
  <TextInput
    dense
    mode="outlined"
    value={value}
    keyboardType="numeric"
    maxLength={9}
    style={styles.half}
    onChangeText={onChange}
  />
);

/**
 * The panel's width is worked out once, when the module loads: a screen width of 400 gives 240.
 */
const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: 0,
    width: getWidthDp() * 0.6,
    elevation: 4,
    boxShadow: "2px 0 8px rgba(0, 0, 0, 0.2)",
  },
  row: { flexDirection: "row", alignItems: "center", gap: 8, padding: 12 },
  half: { flex: 1, minWidth: 0 },
  // The panel is narrow on small phones: a label that finds no room beside the other goes below it.
  buttons: { flexWrap: "wrap" },
  wide: { flexGrow: 1 },
  label: { marginHorizontal: 8 },
  rest: { flex: 1 },
});
