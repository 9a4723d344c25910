/*
 * Lists the products of one order with their picture, specifications, offers and price, and the
 * number of pieces below. Prices are not read from the item itself but looked up in the selected
 * plan by the item's sn, so the lines follow a change of plan. Offers come from a separate
 * discount list and are matched to each item here.
 */
import { Image } from "expo-image";
import { baht, recordsOf, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { CheckoutOrder, OrderItem, ProductDiscount } from "../../../store/orderRecords";
import { Card } from "./Card";
import { lineAmountOf, offersFor, type PricedPlan } from "./checkoutSums";

interface SettleProductListProps {
  /** One order that the checkout will make. */
  proInfos: CheckoutOrder;
  discountList?: ProductDiscount[] | null;
  /**
   * Chooses the price that a line shows: the down payment if set, the full price otherwise.
   */
  isShowWithdraw: boolean;
  /** Every line costs what it costs under this plan. */
  plan?: PricedPlan;
}

export function SettleProductList({ proInfos, ...props }: SettleProductListProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Card>
      {recordsOf(proInfos.orderItemsVo).map((item) => (
        <ProductLine key={item.sn} item={item} {...props} />
      ))}
      <Text style={[styles.count, { color: colors.onSurfaceVariant }]}>
        {strings("settle_nums", { num: proInfos.quantity })}
      </Text>
    </Card>
  );
}

/**
 * All but the order itself is passed on unchanged, so the lines share one plan and one discount
 * list.
 */
type ProductLineProps = Omit<SettleProductListProps, "proInfos"> & { item: OrderItem };

function ProductLine({ item, discountList, isShowWithdraw, plan }: ProductLineProps) {
  const { colors } = useTheme<MD3Theme>();
  // Undefined if the plan has no line with this sn, and then no price is drawn. The struck price
  // appears only with a discount: a down payment of 199.98 with 0.1 off shows 199.98 struck and
  // 199.88 now. The amount is for one piece, with the quantity beside it.
  const amount = lineAmountOf(plan, item.sn, isShowWithdraw);

  return (
    <View style={styles.line}>
      <Image source={item.thumbnail} contentFit="cover" style={styles.picture} />
      <View style={styles.text}>
        <Text numberOfLines={1} variant="titleSmall">
          {item.name}
        </Text>
        {!!item.specifications?.length && (
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            [{item.specifications.join(" ")}]
          </Text>
        )}
        {offersFor(item, discountList).map((text) => (
          <Text
            key={text}
            variant="labelSmall"
            style={[
              styles.tag,
              { color: colors.onPrimaryContainer, backgroundColor: colors.primaryContainer },
            ]}
          >
            {text}
          </Text>
        ))}
        <View style={styles.price}>
          <View>
            {amount?.before !== undefined && (
              <Text variant="bodySmall" style={[styles.struck, { color: colors.onSurfaceVariant }]}>
                {baht(amount.before)}
              </Text>
            )}
            {amount && (
              <Text variant="titleMedium" style={{ color: colors.primary }}>
                {baht(amount.now)}
              </Text>
            )}
          </View>
          <Text> × {item.quantity}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 12 },
  picture: { width: 88, height: 88, borderRadius: 8 },
  text: { flex: 1, alignItems: "flex-start", gap: 4 },
  tag: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, overflow: "hidden" },
  price: {
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-between",
    alignSelf: "stretch",
  },
  struck: { textDecorationLine: "line-through" },
  count: { textAlign: "right" },
});
