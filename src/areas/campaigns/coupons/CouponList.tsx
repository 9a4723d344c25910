/*
 * Draws the coupons of one state as rows, with a header, footer and empty notice that depend on
 * that state. The coupons and the way to fetch them again come from the caller, while the purchase
 * under review is read here. That purchase supplies the error message for the buying buttons and,
 * if it has an id, a row of its own above the list. Pulling down and the retry button take the
 * same path through refresh.
 */
import { message, openTab, TryAgain, useAskAnew, useCurrentUserLogin, WholeList } from "lib-native";
import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { campaignsPictures } from "../../../../assets/campaigns";
import { useBottomInset } from "../../../components";
import {
  flushBuyCouponMessage,
  flushMemberFreeCoupons,
  useCouponUnderReview,
  type FreeCouponListState,
  type MemberFreeCoupon,
} from "../freeCoupons";
import { ButtonList } from "./ButtonList";
import { CouponRow, type CouponTag } from "./CouponRow";

interface CouponListProps {
  status: FreeCouponListState;
  coupons: MemberFreeCoupon[];
  /** They could not be asked for. */
  failed: boolean;
  /**
   * Fetches the caller's own list again; its promise tells refresh when the indicator may go.
   */
  onRefresh: () => Promise<unknown>;
}

/**
 * The order decides: valid wins over used, and pendingEffect counts only when both are false. A
 * coupon that is neither valid nor used gets one of two texts, depending on pendingEffect. Only a
 * valid one gets an action and so becomes a button.
 */
function tagOf({ valid, used, pendingEffect }: MemberFreeCoupon, use: () => void): CouponTag {
  if (valid) return { text: message("qlm1hW"), onPress: use };
  if (used) return { text: message("DtT7sM") };
  return { text: message(pendingEffect ? "69pa1B" : "ZKJ6po") };
}

/**
 * Tests for null and undefined instead of falsiness, so that zero is still told: 0 with the unit "
 * ฿" ends in "0 ฿", whereas null gives an empty string.
 */
const worth = (amount: number | string | null | undefined, unit = "") =>
  amount === undefined || amount === null ? "" : `${message("Lb7LDL")} ${amount}${unit}`;

/** The coupons of one state; those that can be used stand below the ways to get more. */
export function CouponList({ status, coupons, failed, onRefresh }: CouponListProps) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const user = useCurrentUserLogin().data?.payload;
  const reply = useCouponUnderReview().data;
  const waiting = reply?.payload;
  const [refreshing, setRefreshing] = useState(false);
  // The ways to get more belong to the valid list alone. The note below belongs to the other
  // states, and only when there is at least one row above it.
  const isValid = status === "valid";
  // A purchase may have been reviewed, or a coupon used, meanwhile.
  useAskAnew(() => Promise.all([flushMemberFreeCoupons(), flushBuyCouponMessage()]), reply);

  // allSettled waits for both requests and does not reject when one fails, so the indicator is
  // switched off either way. With Promise.all, a failed request would skip the last line and leave
  // it turning.
  const refresh = async () => {
    setRefreshing(true);
    await Promise.allSettled([onRefresh(), flushBuyCouponMessage()]);
    setRefreshing(false);
  };

  return (
    <WholeList
      rows={coupons}
      renderRow={(coupon) => (
        <CouponRow
          label={message(coupon.channel === "BuyCoupon" ? "7J14Nc" : "ye9Mx0")}
          muted={!coupon.valid}
          value={worth(coupon.amount, " ฿")}
          from={coupon.beginDateTh}
          until={coupon.endDateTh}
          accented={coupon.valid}
          tag={tagOf(coupon, () => openTab("Lumora", user))}
        />
      )}
      ListHeaderComponent={
        isValid ? (
          <>
            <ButtonList errorMessage={waiting?.errorReviewMessage} />
            {!!waiting?.id && (
              <CouponRow
                label={message("7J14Nc")}
                value={worth(waiting.couponValue)}
                from={waiting.thValidDateBegin}
                until={waiting.thValidDateEnd}
                accented
                tag={{ text: message("yiYp+N") }}
              />
            )}
          </>
        ) : undefined
      }
      ListHeaderComponentStyle={styles.head}
      ListFooterComponent={
        !isValid && coupons.length > 0 ? (
          <Text variant="bodySmall" style={[styles.note, { color: colors.onSurfaceVariant }]}>
            {message(status === "overdue" ? "uHseCz" : "iWPfJU")}
          </Text>
        ) : undefined
      }
      ListEmptyComponent={
        waiting?.id ? undefined : (
          <View style={styles.empty}>
            <Image source={campaignsPictures.no_coupons} style={styles.picture} />
            <Text variant="bodyLarge">{message("IfAbb3")}</Text>
            {failed && <TryAgain onPress={() => void refresh()} />}
          </View>
        )
      }
      refreshing={refreshing}
      onRefresh={() => void refresh()}
      contentContainerStyle={[styles.list, { paddingBottom: 16 + bottom }]}
    />
  );
}

/**
 * flexGrow on both the content and the empty notice lets the notice fill the free height, so its
 * picture and text stand in the middle.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: 8, paddingHorizontal: 12 },
  head: { gap: 12, marginBottom: 12 },
  note: { marginTop: 12, textAlign: "center" },
  empty: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 12, padding: 24 },
  picture: { width: 160, height: 120 },
});
