/*
 * Draws the bar with the amount due now and the button that places the order. The sums come in
 * finished and are merely formatted here, so a change of plan or coupon reaches the bar as new
 * props. Its bottom padding is the safe-area inset plus 8, so with an inset of 34 it is 42.
 */
import { baht, Button, message, strings, useToastsAbove } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import type { CheckoutSums } from "./checkoutSums";

interface SettleFooterProps {
  /**
   * Its monthly text is empty for a plan without monthly parts, and the line for it is then left
   * out.
   */
  sums: CheckoutSums;
  isShowWithdraw: boolean;
  /**
   * Handed to the button as its loading state; the footer keeps no guard of its own against
   * repeated presses.
   */
  busy: boolean;
  onSubmit: () => void;
}

/** What is paid now, always in sight of the button that orders. */
export function SettleFooter({ sums, isShowWithdraw, busy, onSubmit }: SettleFooterProps) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();

  return (
    <View
      {...useToastsAbove()}
      style={[
        styles.footer,
        {
          paddingBottom: bottom + 8,
          backgroundColor: colors.surface,
          borderColor: colors.outlineVariant,
        },
      ]}
    >
      <View style={styles.sums}>
        <Text variant="bodySmall">
          {isShowWithdraw ? strings("settle_actualdown_amount") : message("8nj1KZ")}:
        </Text>
        <Text variant="titleLarge" style={[styles.amount, { color: colors.primary }]}>
          {baht(sums.actualPay)}
        </Text>
        {isShowWithdraw && !!sums.monthly && (
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {strings("settle_month_amount")} {sums.monthly}
          </Text>
        )}
      </View>
      <Button mode="contained" loading={busy} contentStyle={styles.button} onPress={onSubmit}>
        {strings("settle_btn_submit")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  sums: { flex: 1 },
  amount: { fontWeight: "700" },
  button: { paddingHorizontal: 12 },
});
