/*
 * Writes an order's amounts as text and again as labels along a bar. The bar is not drawn to
 * scale: progressMarks looks at the rest alone and picks one of two fixed sets of places for the
 * fill, a dot and a label. FreeCardScreen asks for the smaller form with isNew,
 * ContinueInviteScreen for the larger one.
 */
import { compareAmounts, message, type Amount } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { campaignColors } from "./campaignColors";
import type { PresentOrder } from "./presentOrders";

interface OrderProgressProps {
  /**
   * May be empty: FreeCardScreen draws this before its order has arrived.
   */
  order: PresentOrder;
  /** Right after the order: smaller, and with a word of luck. */
  isNew?: boolean;
}

/** What friends have cut so far, and what is left. */
export function OrderProgress({ order, isNew = false }: OrderProgressProps) {
  const { colors } = useTheme<MD3Theme>();
  const { restBalance } = order;
  const text = isNew ? styles.small : styles.large;
  const marks = progressMarks(restBalance);
  // Each label begins at a share of the bar's width. The share is the key as well, so no two may
  // be equal.
  const labels = [
    [0, order.salePrice],
    [0.43, order.discountAmount],
    [marks.restLabel, restBalance],
    [0.96, "0"],
  ] as const;

  return (
    <View style={styles.block}>
      <Text style={text}>
        {message("fzIVGE")} <Text style={[text, styles.accent]}>{order.alreadyDiscountAmount}</Text>
        {message("OxJPwL")}
      </Text>
      {isNew && <Text style={text}>{message("gZho6G")}</Text>}
      <Text style={text}>{" ใกล้จะได้รับฟรีแล้วขาดอีก "}</Text>
      <Text style={text}>
        <Text style={[styles.accent, isNew ? styles.newRest : styles.rest]}>{restBalance}</Text>
        {" บาทเท่านั้น"}
      </Text>
      <View style={[styles.bar, { backgroundColor: colors.surfaceVariant }]}>
        <View
          style={[styles.fill, { width: `${marks.fill * 100}%`, backgroundColor: colors.primary }]}
        />
        {[0, 0.45, marks.restDot, 0.95].map((left) => (
          <View key={left} style={[styles.dot, { left: left ? `${left * 100}%` : 1 }]} />
        ))}
        {labels.map(([left, amount]) => (
          <Text key={left} numberOfLines={1} style={[styles.label, { left: `${left * 100}%` }]}>
            {amount}
          </Text>
        ))}
      </View>
    </View>
  );
}

/** The bar knows two lengths: nearly there, and not quite. */
export function progressMarks(restBalance: Amount) {
  // A rest of 100 counts as near and 100.01 does not. Zero is taken out first and gets the shorter
  // set.
  const near = compareAmounts(restBalance, 0) !== 0 && compareAmounts(restBalance, 100) <= 0;
  // The dot starts 3% of the bar before the fill ends. On a bar 300 wide the near set fills 270
  // and puts the 12 wide dot at 261, across the fill's end.
  return near
    ? { fill: 0.9, restDot: 0.87, restLabel: 0.84 }
    : { fill: 0.8, restDot: 0.77, restLabel: 0.75 };
}

/**
 * A dot of 12 with a top of 2 sits midway in the bar's 16. The labels reach from 20 to 38 below
 * the bar's top, and its margin of 24 keeps room down to 40.
 */
const styles = StyleSheet.create({
  block: { alignItems: "center" },
  small: { fontSize: 14, lineHeight: 21 },
  large: { fontSize: 16, lineHeight: 26 },
  accent: { color: campaignColors.accent, fontWeight: "700" },
  newRest: { fontSize: 26, lineHeight: 36 },
  rest: { fontSize: 32, lineHeight: 46 },
  // The labels stand below it.
  bar: { width: "80%", height: 16, marginTop: 6, marginBottom: 24, borderRadius: 8 },
  fill: { height: 16, borderRadius: 8 },
  dot: {
    position: "absolute",
    top: 2,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: "#FFFFFF",
  },
  label: { position: "absolute", top: 20, fontSize: 12, lineHeight: 18 },
});
