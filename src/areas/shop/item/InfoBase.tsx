/*
 * Draws the price block of a product, with its name and notes below. One switch, isShowWithdraw,
 * chooses between two readings of the same amounts: the down payment with a button for the monthly
 * rest, or the full price alone. The amounts arrive ready from the parent; here they are only
 * compared with zero and formatted.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import {
  baht,
  compareAmounts,
  exactBaht,
  message,
  ownText,
  strings,
  type Amount,
} from "lib-native";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { shopPictures } from "../../../../assets/shop";
import type { ProductDetail } from "../../../store/productRecords";
import type { PlanAmounts } from "./instalmentPlans";
import { shopColors } from "./shopColors";

interface InfoBaseProps {
  data: ProductDetail;
  amounts: PlanAmounts;
  /** Members with credit features see what they pay now and each month. */
  isShowWithdraw: boolean;
  /**
   * Like onShare, within reach only when isShowWithdraw is set, because the button that calls it
   * is not drawn otherwise.
   */
  onAging: () => void;
  onShare: () => void;
}

/** What the product costs, and what it is. */
export function InfoBase({ data, amounts, isShowWithdraw, onAging, onShare }: InfoBaseProps) {
  const { colors } = useTheme();

  // The struck price and the price to pay must switch together. Otherwise a down payment would
  // stand beside the market price of the whole product and look like a huge discount.
  return (
    <View style={styles.block}>
      <MarketPrice
        amount={isShowWithdraw ? amounts.downPaymentMarketPrice : amounts.productMarketPrice}
      />
      <View style={styles.prices}>
        <Text>
          {isShowWithdraw ? strings("order_downpayment") : message("9Wqk5w")}:{" "}
          <Text style={styles.price}>
            {baht(isShowWithdraw ? amounts.downPaymentMoney : amounts.productPrice)}
          </Text>
        </Text>
        {isShowWithdraw && <MonthlyAmount amounts={amounts} onPress={onAging} />}
      </View>
      <View style={styles.header}>
        <View style={styles.names}>
          <Text style={styles.name}>{data.name}</Text>
          {!!data.caption && <Text style={{ color: colors.onSurfaceVariant }}>{data.caption}</Text>}
          {!!data.productDiscountFlag && (
            <Text style={styles.discount}>
              {strings("settle_discount_productdiscount")}: {data.productDescribeText}
            </Text>
          )}
        </View>
        {isShowWithdraw && (
          <Pressable accessibilityRole="button" onPress={onShare} style={styles.share}>
            <Image source={shopPictures.product_share} style={styles.icon} />
            <Text variant="labelMedium">{strings("item_share_it")}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

function MarketPrice({ amount }: { amount: Amount }) {
  const { colors } = useTheme();

  // Zero means that there is nothing to strike through, so the label goes too and not just the
  // number.
  if (compareAmounts(amount, 0) === 0) return null;
  return (
    <Text style={{ color: colors.onSurfaceVariant }}>
      {message("U+gDiK")}: <Text style={styles.struck}>{exactBaht(amount)}</Text>
    </Text>
  );
}

/**
 * What is left to pay each month, if anything. Opens the instalment chooser, above all where the SKU
 * has no plan like the chosen one.
 */
export function MonthlyAmount({ amounts, onPress }: { amounts: PlanAmounts; onPress: () => void }) {
  // Tells amounts that belong to a plan from those of a SKU without one. It has to be known before
  // downPeriods is read: nothing to pay each month means "full price" only where there is a plan.
  const hasPlan = amounts.downPaymentId !== "";

  // Three cases: without a plan the button invites to choose one, a plan with no monthly rest
  // reads as full price, and any other shows amount and periods, such as 497.57฿ × 12งวด. The
  // button can be pressed in all three, so a person without a plan still gets to the chooser.
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.monthly}>
      <Image source={shopPictures.product_card} style={styles.icon} />
      {!hasPlan || compareAmounts(amounts.downPeriods, 0) === 0 ? (
        <Text style={styles.monthlyAmount}>
          {hasPlan ? ownText("fullPrice") : strings("product_pay_month")}
        </Text>
      ) : (
        <Text>
          <Text style={styles.monthlyAmount}>{baht(amounts.downPeriods)}</Text> ×{" "}
          {amounts.downPeriodsM}
        </Text>
      )}
      <Ionicons name="chevron-forward" size={16} color={shopColors.gold} />
    </Pressable>
  );
}

/**
 * The row of prices is at least as high as the monthly button, so its height holds with or without
 * that button, which moves to a second line where the width is short. The button's ground is the
 * gold with 1F appended as alpha, about 12 percent; this works only as long as shopColors.gold is
 * a six-digit hex colour.
 */
const styles = StyleSheet.create({
  // On a small phone the service bubbles float at this height: its buttons keep to their left.
  block: { paddingLeft: 16, paddingRight: 64, paddingVertical: 8, gap: 4 },
  struck: { textDecorationLine: "line-through" },
  prices: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 12,
    minHeight: 44,
  },
  price: { color: shopColors.price, fontSize: 25, lineHeight: 34, fontWeight: "700" },
  monthly: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 22,
    backgroundColor: `${shopColors.gold}1F`,
  },
  icon: { width: 24, height: 24 },
  monthlyAmount: { color: shopColors.gold, fontSize: 16, fontWeight: "700" },
  header: { flexDirection: "row", gap: 12 },
  names: { flex: 1, gap: 4 },
  name: { color: shopColors.gold, fontSize: 17, lineHeight: 26 },
  discount: { color: shopColors.discount },
  share: { alignItems: "center", alignSelf: "flex-start", minWidth: 48, minHeight: 48 },
});
