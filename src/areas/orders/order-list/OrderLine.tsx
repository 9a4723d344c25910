/*
 * Lays out one product of an order: picture, name, specifications, price and quantity. The price
 * texts come ready from linePriceOf, which goes by the item's discount and the credit flag, so
 * nothing is reckoned here. The component keeps no state; a press on the picture goes to the
 * caller through onView.
 */
import { Image } from "expo-image";
import { message } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { OrderItem } from "../../../store/orderRecords";
import { linePriceOf } from "./orderAmounts";

interface OrderLineProps {
  item: OrderItem;
  isCredit: boolean;
  onView: () => void;
}

export function OrderLine({ item, isCredit, onView }: OrderLineProps) {
  const { colors } = useTheme<MD3Theme>();
  // `before` is there only for a discount other than 0. With a down payment of 1298 and a discount
  // of 0.1, "1298฿" stands struck through above "1297.9฿".
  const { before, now } = linePriceOf(item, isCredit);

  // The `!!` before the length matters: an empty list would otherwise yield the number 0, which
  // React Native refuses to draw outside a Text.
  return (
    <View style={styles.line}>
      <Pressable accessibilityRole="button" accessibilityLabel={message("yl0Syq")} onPress={onView}>
        <Image
          source={item.thumbnail}
          recyclingKey={item.thumbnail}
          contentFit="cover"
          style={styles.picture}
        />
      </Pressable>
      <View style={styles.text}>
        <Text numberOfLines={1} variant="titleSmall">
          {item.name}
        </Text>
        {!!item.specifications?.length && (
          <Text style={{ color: colors.onSurfaceVariant }}>[{item.specifications.join(" ")}]</Text>
        )}
        <View style={styles.price}>
          <View>
            {before && (
              <Text style={[styles.struck, { color: colors.onSurfaceVariant }]}>{before}</Text>
            )}
            <Text variant="titleMedium" style={{ color: colors.primary }}>
              {now}
            </Text>
          </View>
          <Text>× {item.quantity}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 12 },
  picture: { width: 100, height: 100, borderRadius: 8 },
  text: { flex: 1, gap: 4 },
  price: {
    flex: 1,
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-between",
    gap: 8,
  },
  struck: { textDecorationLine: "line-through" },
});
