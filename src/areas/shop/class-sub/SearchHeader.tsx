/*
 * Puts a search field, a filter button and a way home into the header. The typed word is kept in a
 * shared cell and not in the component, so the list and the drawer of the page below see it too. A
 * search takes that word together with the price values in the cells to the search page.
 */
import { useAtom } from "jotai";
import { cells, navigate, SearchBar, strings } from "lib-native";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { IconButton, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { endPriceAtom, searchInputAtom, searchPriceTypeAtom, startPriceAtom } from "./listCells";

/** Searches the whole shop, filters it, or leads back home. */
export function SearchHeader({ onFilter }: { onFilter: () => void }) {
  const { colors } = useTheme<MD3Theme>();
  // Follows the window, so the field adapts when it is resized or turned. At 360 the space left is
  // 360 - 176 = 184 and the field takes its full 180; at 320 it shrinks to 144.
  const { width } = useWindowDimensions();
  // The store has to be named: without it the hook would use another one than cells.get reads
  // below. The default "" is only for drawing and leaves an unset cell undefined.
  const [keyword = "", setKeyword] = useAtom(searchInputAtom, { store: cells });

  // Reads the cells at the moment of the press. The prices are those that the page put there,
  // since nothing in this header changes them. No order is passed on.
  const search = () =>
    navigate("CateSubPage", {
      keyword: cells.get(searchInputAtom),
      searchPriceType: cells.get(searchPriceTypeAtom),
      startPrice: cells.get(startPriceAtom),
      endPrice: cells.get(endPriceAtom),
    });

  return (
    <View style={styles.row}>
      <SearchBar
        value={keyword}
        onChangeText={setKeyword}
        onSubmitEditing={search}
        onIconPress={search}
        placeholder={strings("home_search")}
        placeholderTextColor={colors.onSurfaceVariant}
        searchAccessibilityLabel={strings("home_search")}
        style={[styles.field, { width: Math.min(180, width - besideField) }]}
        inputStyle={styles.input}
      />
      <TouchableRipple
        accessibilityRole="button"
        borderless
        style={styles.filter}
        onPress={onFilter}
      >
        <Text variant="labelLarge">{strings("search_more")}</Text>
      </TouchableRipple>
      <IconButton
        icon="home-outline"
        accessibilityLabel={strings("tab_home")}
        style={styles.home}
        onPress={() => navigate("Root", { screen: "Home" })}
      />
    </View>
  );
}

/** The way back, the filter and the way home. */
const besideField = 176;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  field: { height: 30 },
  input: { minHeight: 0, fontSize: 13, paddingLeft: 0 },
  filter: { minHeight: 44, justifyContent: "center", paddingHorizontal: 10, borderRadius: 8 },
  home: { margin: 0 },
});
