/*
 * Shows one product as a row with a button that takes it. The press checks the number of running
 * orders against the limit before it opens the product's page; no order is placed here.
 */
import { Image } from "expo-image";
import { addToast, Button, message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { campaignColors } from "../campaignColors";
import type { PresentProduct } from "../presentOrders";

interface ProductListScreenProps {
  productsInfo: PresentProduct;
  /** How many orders the member has under way. */
  spreadingOrderVos?: number;
}

/** So many products can be on their way to zero at a time. */
const most = 5;

/** One product to take for nothing. */
export function ProductListScreen({ productsInfo, spreadingOrderVos = 0 }: ProductListScreenProps) {
  // This is the product's number, unlike the field of the same name in `PresentOrder`, which is
  // the order's.
  const { itemId, productName, productImageUrl } = productsInfo;

  const take = () => {
    // With 5 or more under way, the press ends in a message and the page does not open.
    if (spreadingOrderVos >= most) return addToast(message("n0B8J1"));
    // At 4, this product would be the last that fits, so a message comes up and the page opens all
    // the same. With 0 to 3 it opens without a word.
    if (spreadingOrderVos === most - 1) addToast(message("c5uBzC"));
    navigate("PurchaseProductItem", { itemId });
  };

  return (
    <View style={styles.row}>
      <Image source={productImageUrl} contentFit="contain" style={styles.picture} />
      <View style={styles.side}>
        <Text variant="titleMedium" numberOfLines={2}>
          {productName}
        </Text>
        <Button mode="contained" style={styles.take} onPress={take}>
          {message("oWZ0yZ")}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: "96%",
    alignSelf: "center",
    flexDirection: "row",
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: campaignColors.card,
  },
  picture: { width: 100, height: 100, borderRadius: 8, backgroundColor: "#FFFFFF" },
  side: { flex: 1, justifyContent: "space-between" },
  take: { alignSelf: "flex-end" },
});
