/*
 * Shows a notice and, below it, the coupons that are valid now. The query result feeds CouponList,
 * which adds the buying buttons and handles refreshing. Until the first load is over, a loading
 * page with its retry stands in for everything.
 */
import { LoadingPage, message, recordsOf, useRetry } from "lib-native";
import { Image, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { invitationsPictures } from "../../../../assets/invitations";
import { useMemberFreeCoupons, type MemberFreeCoupon } from "../freeCoupons";
import { CouponList } from "./CouponList";

/** The coupons that can be used, and the ways to get more. */
export default function Reward() {
  const { colors } = useTheme<MD3Theme>();
  const valid = useMemberFreeCoupons("valid");
  const { data, isLoading, isError, refetch } = valid;
  // Must stay above the early return, since React needs the same hooks at every render.
  const onRetry = useRetry(valid);

  // A failed request does not end here: once loading is over, it goes on as the failed flag, and
  // CouponList offers the retry.
  if (isLoading) return <LoadingPage onRetry={onRetry} />;
  return (
    <View style={styles.page}>
      <View style={styles.notice}>
        <Image source={invitationsPictures.horn} style={styles.horn} />
        <Text variant="bodySmall" style={[styles.text, { color: colors.onSurfaceVariant }]}>
          {message("b0s7m3")}
        </Text>
      </View>
      <CouponList
        status="valid"
        coupons={recordsOf<MemberFreeCoupon>(data?.payload)}
        failed={isError}
        onRefresh={refetch}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { flexDirection: "row", alignItems: "center", gap: 8, padding: 12, paddingBottom: 4 },
  horn: { width: 15, height: 15 },
  text: { flex: 1 },
});
