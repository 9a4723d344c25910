/*
 * Shows one coupon offer as a bordered row that acts as a radio button. It keeps no state: the
 * parent says whether the row is chosen, and a press only calls back, so the mark and the border
 * change once the parent passes a new value. The texts come straight from the offer and the
 * message catalogue.
 */
import { ChoiceMark, message } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { i18nCouponType, type BuyCouponConfigVo } from "../freeCoupons";

interface OfferRowProps {
  offer: BuyCouponConfigVo;
  chosen: boolean;
  onChoose: () => void;
}

/** One coupon on sale: its price, and when and how long it is good. */
export function OfferRow({ offer, chosen, onChoose }: OfferRowProps) {
  const { colors } = useTheme<MD3Theme>();
  const { amount, optionName, validDays, couponType, thPreSaleDateBegin } = offer;
  // Only "IMMEDIATELY" has a fixed wording here. Every other type is told by its begin date, so a
  // type added later lands in that branch and needs thPreSaleDateBegin.
  const begins =
    couponType === "IMMEDIATELY"
      ? i18nCouponType(couponType)
      : message("8iI1HY", { 0: thPreSaleDateBegin });

  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`${amount}฿ ${optionName}`}
      accessibilityState={{ checked: chosen }}
      aria-checked={chosen}
      style={[styles.row, { borderColor: chosen ? colors.primary : colors.outline }]}
      onPress={onChoose}
    >
      <ChoiceMark checked={chosen} />
      <View style={styles.about}>
        <Text variant="titleMedium">
          {amount}฿ {optionName}
        </Text>
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {message("R1dkxt", { 0: validDays })} {begins}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    padding: 10,
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 12,
  },
  about: { flex: 1, gap: 2 },
});
