/*
 * Switches between used and overdue coupons and hands the chosen list to CouponList. The status is
 * at once the key into the lists, the value of the segmented buttons and the state that CouponList
 * gets.
 */
import { LoadingPage, message, recordsOf, useRetry } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SegmentedButtons } from "react-native-paper";

import { useMemberFreeCoupons, type MemberFreeCoupon } from "../freeCoupons";
import { CouponList } from "./CouponList";

/** Coupons that have been used, or were not in time. */
export default function CouponHistory() {
  // Both hooks run at every render, as React needs the same hooks in the same order; the switch
  // only picks a result.
  const lists = {
    used: useMemberFreeCoupons("used"),
    overdue: useMemberFreeCoupons("overdue"),
  };
  const [status, setStatus] = useState<keyof typeof lists>("overdue");
  const { data, isLoading, isError, refetch } = lists[status];
  const onRetry = useRetry(lists[status]);

  // The key mounts a new CouponList for each status, so a refresh indicator from one list is not
  // carried into the other.
  return (
    <View style={styles.page}>
      <SegmentedButtons
        value={status}
        onValueChange={setStatus}
        style={styles.switch}
        buttons={[
          { value: "overdue", label: message("ZKJ6po") },
          { value: "used", label: message("DtT7sM") },
        ]}
      />
      {isLoading ? (
        <LoadingPage onRetry={onRetry} />
      ) : (
        <CouponList
          key={status}
          status={status}
          coupons={recordsOf<MemberFreeCoupon>(data?.payload)}
          failed={isError}
          onRefresh={refetch}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  switch: { margin: 12 },
});
