/*
 * Shows a titled set of products as a grid of two columns, with hairlines between the cards. The
 * set's id leads to its full list and a product's id to the product, both through navigate. The
 * user has a say only in the credit flag, which is worked out once and handed to each card.
 */
import { navigate, recordsOf, showWithdraw, strings, type CurrentUser } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { ProductCard, scalePx2dp } from "../../../components";
import type { ProductSet } from "../../../store/homeRecords";

interface RecommendProps {
  list: ProductSet;
  currentUser?: CurrentUser;
}

/** One set of products under its title. */
export function Recommend({ list, currentUser }: RecommendProps) {
  const { colors } = useTheme<MD3Theme>();
  const credit = showWithdraw(currentUser);
  const products = recordsOf(list.products);
  // The grid and its cells share this colour, so that their separate borders read as one net of
  // lines.
  const rule = { borderColor: colors.surfaceVariant };

  // The id of the set serves as the category id of the page behind the "all" link.
  const handleQuanClick = () => navigate("ClassSub", { productCategoryId: list.id });
  const handleClick = (itemId: number) => navigate("ProductItem", { itemId });

  return (
    <View style={[styles.block, { backgroundColor: colors.surface }]}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.name}>
          {list.name}
        </Text>
        <Text accessibilityRole="link" style={styles.all} onPress={handleQuanClick}>
          {strings("cate_all")} &gt;
        </Text>
      </View>
      <View style={[styles.grid, rule]}>
        {products.map((product, place) => (
          <View key={product.id} style={[styles.cell, rule, place % 2 === 1 && styles.rightCell]}>
            <ProductCard
              product={product}
              credit={credit}
              large
              style={styles.card}
              onPress={() => handleClick(product.id)}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Two cells of 50% fill a row. Cells draw their top line only, so the grid itself has to close the
 * last row with a bottom line. Odd places get the line between the columns: of three products,
 * place 1 has it, while 0 and 2 stand on the left and go without.
 */
const styles = StyleSheet.create({
  block: { marginVertical: scalePx2dp(5) },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: scalePx2dp(7.5),
  },
  name: { fontSize: scalePx2dp(16), fontWeight: "bold", color: "#E0457B" },
  all: { paddingVertical: scalePx2dp(12), color: "#3D7FE0" },
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  cell: { width: "50%", borderTopWidth: StyleSheet.hairlineWidth },
  // The rules part the cards; they need no ground of their own.
  card: { margin: 0, paddingTop: scalePx2dp(10), borderRadius: 0, backgroundColor: "transparent" },
  rightCell: { borderLeftWidth: StyleSheet.hairlineWidth },
});
