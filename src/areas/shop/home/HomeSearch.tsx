/*
 * Draws the search row at the top of the shop: a keyword field and, beside it, a button that opens
 * the category tab. The keyword lives in local state alone and leaves it as a parameter of
 * "CateSubPage" when the search is submitted.
 */
import { message, navigate, SearchBar } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { useBarColors } from "../../../components";

export function HomeSearch() {
  const { dark, colors } = useTheme<MD3Theme>();
  const [keyword, setKeyword] = useState("");
  const { bar, onBar } = useBarColors();

  // Both the keyboard's submit key and the search icon end here. The keyword goes out as typed, so
  // an untouched field opens the page with an empty one.
  const search = () => navigate("CateSubPage", { keyword });

  return (
    <View style={[styles.row, { backgroundColor: bar }]}>
      <SearchBar
        value={keyword}
        onChangeText={setKeyword}
        onSubmitEditing={search}
        onIconPress={search}
        placeholder={message("r6acDk")}
        placeholderTextColor={colors.onSurfaceVariant}
        searchAccessibilityLabel={message("r6acDk")}
        style={[styles.field, { backgroundColor: dark ? colors.surfaceVariant : colors.surface }]}
        inputStyle={styles.input}
      />
      <TouchableRipple
        accessibilityRole="button"
        borderless
        style={styles.categories}
        onPress={() => navigate("Root", { screen: "Category" })}
      >
        <View style={styles.centred}>
          <Icon source="apps" size={24} color={onBar} />
          <Text variant="labelMedium" style={{ color: onBar }}>
            {message("4c0lyF")}
          </Text>
        </View>
      </TouchableRipple>
    </View>
  );
}

/**
 * The field takes the width that the button leaves. The button's minimum of 44 and the padding of
 * 5 above and below make the row at least 54 high, with the 35 high field centred in it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 20,
    paddingHorizontal: 20,
    paddingVertical: 5,
  },
  field: { flex: 1, height: 35 },
  input: { minHeight: 0, fontSize: 14 },
  categories: { minHeight: 44, borderRadius: 8, justifyContent: "center" },
  centred: { alignItems: "center" },
});
