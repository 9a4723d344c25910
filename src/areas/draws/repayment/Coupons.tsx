/*
 * Lists coupons, at first two of them, with a button that reveals the rest. Whether the list is
 * unfolded is the only state kept here; using a coupon is handed to the parent through deduction,
 * and the parent answers with busy and a new list. Each row decides from the coupon's own flags
 * whether it offers a button or just a label.
 */
import { Button, message, strings } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import type { MemberFreeCoupon } from "../../campaigns/freeCoupons";

/**
 * CouponRow takes these same props with one coupon in place of the list, so a prop added here is
 * demanded of each row as well.
 */
interface CouponsProps {
  coupons: MemberFreeCoupon[];
  /** One is on its way to a bill. */
  busy: boolean;
  /**
   * The channel goes along with the id because the parent is told nothing else about the coupon.
   */
  deduction: (id: MemberFreeCoupon["id"], channel?: string) => void;
}

/** The member's coupons, of which one can be used. */
export function Coupons({ coupons, busy, deduction }: CouponsProps) {
  // Goes from false to true and not back: once unfolded, the list stays so until the component is
  // unmounted, even if the coupons change.
  const [loadMore, setLoadMore] = useState(false);
  // The order is the caller's, so the first two are whatever it put in front. With five coupons
  // two are shown and the button appears, since 2 < 5; with two or fewer everything is shown and
  // there is no button.
  const shown = loadMore ? coupons : coupons.slice(0, 2);

  return (
    <View style={styles.list}>
      {coupons.length > 0 && (
        <Text variant="bodySmall">{strings("member_free_coupon_use_rule3")}</Text>
      )}
      {shown.map((coupon) => (
        <CouponRow key={coupon.id} coupon={coupon} busy={busy} deduction={deduction} />
      ))}
      {shown.length < coupons.length && (
        <Button
          mode="contained"
          compact
          buttonColor="#F1C048"
          textColor="#3F2E00"
          style={styles.more}
          onPress={() => setLoadMore(true)}
        >
          {message("RzpL6g")}...
        </Button>
      )}
    </View>
  );
}

interface CouponRowProps extends Omit<CouponsProps, "coupons"> {
  coupon: MemberFreeCoupon;
}

/**
 * The flag valid alone decides whether there is a button; used only greys the amount and picks the
 * label of a coupon that is not valid. So valid false with used true reads user_coupon_used, and
 * false with false reads order_status_PASS. While busy is set the buttons of all rows are
 * disabled, not just the pressed one, so a second coupon cannot be started meanwhile.
 */
function CouponRow({ coupon, busy, deduction }: CouponRowProps) {
  const { colors } = useTheme<MD3Theme>();
  const { id, channel, amount, beginDateTh, endDateTh, valid, used } = coupon;

  return (
    <Surface elevation={1} style={styles.card}>
      <View style={[styles.about, { borderColor: colors.outlineVariant }]}>
        <Text
          variant="titleLarge"
          style={{ color: used ? colors.onSurfaceDisabled : colors.primary }}
        >
          {amount} ฿
        </Text>
        <Text variant="titleSmall">{message(channel === "BuyCoupon" ? "7J14Nc" : "ye9Mx0")}</Text>
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {strings("user_coupon_valid")}
        </Text>
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {beginDateTh}-{endDateTh}
        </Text>
      </View>
      {valid ? (
        <Button
          mode="contained"
          compact
          disabled={busy}
          buttonColor="#C2410C"
          textColor="#FFFFFF"
          style={styles.side}
          onPress={() => deduction(id, channel)}
        >
          {strings("user_coupon_use")}
        </Button>
      ) : (
        <View style={[styles.side, styles.gone, { backgroundColor: colors.surfaceDisabled }]}>
          <Text variant="labelLarge" style={{ color: colors.onSurfaceVariant }}>
            {strings(used ? "user_coupon_used" : "order_status_PASS")}
          </Text>
        </View>
      )}
    </Surface>
  );
}

/**
 * Button and label share the fixed width of side, so the right edge of the list stays even
 * whichever of them a row shows.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 12, borderRadius: 12 },
  about: {
    flex: 1,
    gap: 2,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
  },
  side: { width: 96 },
  gone: { height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
  more: { alignSelf: "center" },
});
