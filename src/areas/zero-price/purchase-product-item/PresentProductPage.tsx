/*
 * Shows a product's pictures, price and description, and lets one variant be chosen in a sheet
 * before going on to checkout. The button in the footer opens the sheet, `SkuSelector` reports
 * each choice back, and the confirm button navigates with the variant found for it. The choice is
 * held here and not in the sheet, so it outlasts the sheet's closing. The instalment table serves
 * just to name the first plan for checkout, so the page can be shown before it arrives.
 */
import { useNavigation } from "@react-navigation/native";
import { message, navigate, Separateamount, strings } from "lib-native";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { scalePx2dp } from "../../../components";
import type { InstalmentTable, ProductDetail } from "../../../store/productRecords";
import { Gallery } from "../../shop/item/Gallery";
import { plansAt } from "../../shop/item/instalmentPlans";
import { Introduction } from "../../shop/item/Introduction";
import { PillButton } from "../../shop/item/PillButton";
import { Sheet } from "../../shop/item/Sheet";
import { shopColors } from "../../shop/item/shopColors";
import { skuKeyOf, skuOf } from "../../shop/item/skuChoice";
import { SkuSelector } from "./SkuSelector";

interface PresentProductPageProps {
  product: ProductDetail;
  /** This product's own; nothing until it has arrived. */
  table?: InstalmentTable;
}

/** The page of a product that is there: what it is, and which one to take. */
export function PresentProductPage({ product, table }: PresentProductPageProps) {
  // A product without a market price counts as 0, so the price line is drawn in either case.
  const { id, name, caption, marketPrice = 0, defaultJsonSku } = product;
  const navigation = useNavigation();
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // The product's default variant is chosen to begin with; without an `id` or a default, nothing
  // is. React reads this value at the first render alone, so a later `product` in the same mounted
  // page leaves the choice as it is. The matching variant is looked up from these values when the
  // confirm button is pressed.
  const [selected, setSelected] = useState((id && defaultJsonSku?.specificationValueIds) || []);
  const [visible, setVisible] = useState(false);

  // The header belongs to the navigator, so the title is set in an effect and follows the name if
  // that changes. Without an `id` the title stays as it was.
  useEffect(() => {
    if (id) navigation.setOptions({ title: name });
  }, [navigation, id, name]);

  // The sheet stays open below the checkout, for whoever comes back to choose another one.
  const buy = () =>
    navigate("PurchaseSettle", {
      skuId: skuOf(product.jsonSkus, selected)?.id ?? "",
      quantity: 1,
      instalmentMethodId: plansAt(table, 0, skuKeyOf(selected))[0]?.id ?? "",
    });

  // The footer stands beside the scroll view, not in it, so its button stays in reach however long
  // the description is. The bottom inset is added as padding, which keeps the button clear of the
  // system's bar while the footer's colour reaches the edge.
  return (
    <View style={[styles.page, { backgroundColor: colors.surface }]}>
      <ScrollView overScrollMode="never" bounces={false}>
        <Gallery {...product} list={product.productImages} />
        <View style={styles.base}>
          <Text style={{ color: colors.onSurfaceVariant }}>
            {strings("product_marketPriceValue")}:{" "}
            <Text style={styles.price}>{Separateamount(marketPrice)}฿</Text>
          </Text>
          <Text style={styles.name}>{name}</Text>
          {!!caption && <Text style={{ color: colors.onSurfaceVariant }}>{caption}</Text>}
        </View>
        <Introduction html={product.introduction} />
        <View style={styles.end} />
      </ScrollView>
      <View
        style={[
          styles.footer,
          {
            paddingBottom: bottom,
            backgroundColor: colors.surface,
            borderColor: colors.outlineVariant,
          },
        ]}
      >
        <PillButton
          text={message("oUf7sF")}
          color={shopColors.addToCart}
          style={styles.take}
          onPress={() => setVisible(true)}
        />
      </View>
      <Sheet
        visible={visible}
        onClose={() => setVisible(false)}
        foot={
          <PillButton
            text={strings("public_action_confirm")}
            color={shopColors.buyNow}
            textColor={shopColors.onAmber}
            onPress={buy}
          />
        }
      >
        <SkuSelector data={product} selected={selected} onSelect={setSelected} />
      </Sheet>
    </View>
  );
}

/**
 * `end` is empty room after the description. `footer` has a least height and no fixed one, since
 * the inset comes on top of its content.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  base: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  price: { color: shopColors.price, fontSize: 25, lineHeight: 34, fontWeight: "700" },
  name: { color: shopColors.gold, fontSize: 17, lineHeight: 26 },
  end: { height: 80 },
  footer: {
    minHeight: scalePx2dp(50),
    justifyContent: "center",
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  take: { marginVertical: 4 },
});
