/*
 * Draws one ordered line: the shop's message if there is one, then picture, name with
 * specifications, and price with quantity. The item is only read, and lineSumOf decides which
 * price isCredit leads to.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { OrderItem } from "../../../store/orderRecords";
import { lineSumOf } from "./orderSums";

interface OrderedItemProps {
  item: OrderItem;
  isCredit: boolean;
}

/** One line of an order, with what the shop has to say about it. */
export function OrderedItem({ item, isCredit }: OrderedItemProps) {
  const { colors } = useTheme<MD3Theme>();
  // Only a discounted line has a before: a downPayment of 1298 less 0.1 gives "1,298B" struck
  // through above "1,297.9B", whatever isCredit says. Otherwise it is undefined and now stands
  // alone. It is never an empty string, so the plain && below can't put bare text into a View.
  const { before, now } = lineSumOf(item, isCredit);
  const grey = { color: colors.onSurfaceVariant };

  return (
    <View style={[styles.item, { borderColor: colors.outlineVariant }]}>
      {!!item.receiveMessage && <Text>{item.receiveMessage}</Text>}
      <View style={styles.line}>
        <Image source={item.thumbnail} contentFit="cover" style={styles.picture} />
        <View style={styles.text}>
          <Text numberOfLines={2} variant="titleSmall">
            {item.name}
          </Text>
          <Text style={grey}>{item.specifications?.join(", ")}</Text>
        </View>
        <View style={styles.price}>
          {before && <Text style={[styles.struck, grey]}>{before}</Text>}
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {now}
          </Text>
          <Text>× {item.quantity}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: 8, paddingBottom: 12, borderBottomWidth: StyleSheet.hairlineWidth },
  line: { flexDirection: "row", gap: 12 },
  picture: { width: 60, height: 60, borderRadius: 8 },
  text: { flex: 1, gap: 4 },
  price: { alignItems: "flex-end" },
  struck: { textDecorationLine: "line-through" },
});
