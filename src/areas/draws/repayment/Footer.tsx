/*
 * Keeps the total and the next step in a bar that follows the theme. The step is either a button
 * to the slip or, once underReview is set, a plain label that cannot be pressed. All state comes
 * from the parent.
 */
import { baht, Button, strings, useToastsAbove } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";

interface FooterProps {
  total: number;
  /** A slip for one of the bills has been sent. */
  underReview: boolean;
  /** A coupon is on its way, and the total with it. */
  busy: boolean;
  /**
   * Called only when neither underReview nor busy is set, so it can count on a total that is not
   * just being changed by a coupon.
   */
  uploadRepayment: () => void;
}

/** What is to be transferred, and the way to the slip. */
export function Footer({ total, underReview, busy, uploadRepayment }: FooterProps) {
  const { colors, dark } = useTheme<MD3Theme>();
  const paddingBottom = useBottomInset() + 8;

  // The label for underReview wins over busy. While busy the button stays but loses its handler,
  // so a press does nothing. useToastsAbove is a hook although it stands inside the JSX: an early
  // return before this point would break the order of hooks.
  return (
    <View
      {...useToastsAbove()}
      style={[styles.bar, { paddingBottom, backgroundColor: colors.elevation.level2 }]}
    >
      <View accessible style={styles.total}>
        <Text variant="bodyMedium">{strings("withdraw_repay_total")}:</Text>
        <Text variant="titleLarge" style={{ color: dark ? "#FF9D5C" : "#C2410C" }}>
          {baht(total)}
        </Text>
      </View>
      {underReview ? (
        <View style={[styles.review, { borderColor: colors.outline }]}>
          <Text variant="labelLarge">{strings("withdraw_applystatus_TOBEAUDITED")}</Text>
        </View>
      ) : (
        <Button mode="contained" loading={busy} onPress={busy ? undefined : uploadRepayment}>
          {strings("withdraw_repay_upload")}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: 16,
  },
  total: { flexShrink: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", gap: 4 },
  review: {
    height: 44,
    justifyContent: "center",
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
  },
});
