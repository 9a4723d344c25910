/*
 * Lists coupon purchases, one block for each record, with a line drawn under it. The paged result
 * of the hook goes to PagedList untouched, and each item is handed to Record, which only reads it.
 * Neither component keeps state, so what is seen follows the hook's data. The review status and
 * the reason for a refusal appear only for records that ask for it.
 */
import { Line, message, PagedList } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { i18CouponStatus, useBuyCouponRecordPage, type BuyCouponRecord } from "../freeCoupons";

/** The coupons that the member has paid for, and what became of each payment. */
export default function RecordListScreen() {
  const list = useBuyCouponRecordPage();

  return (
    <PagedList
      list={list}
      keyExtractor={({ id }: BuyCouponRecord) => String(id)}
      renderItem={({ item }: { item: BuyCouponRecord }) => <Record record={item} />}
      onEndReachedThreshold={0.3}
      emptyText={message("8/N6eW")}
    />
  );
}

function Record({ record }: { record: BuyCouponRecord }) {
  const { colors } = useTheme<MD3Theme>();
  // showReviewRecord governs both the status and the reason. The reason also needs status "REJECT"
  // and a text: a refused record with an empty reason shows its status but no red line. The double
  // negation below makes real booleans, as React would print a bare 0, and React Native allows no
  // text outside Text.
  const { showReviewRecord, status, refuseReasonContent } = record;
  const about = { color: colors.onSurfaceVariant };

  return (
    <View>
      <View style={styles.record}>
        <View style={styles.row}>
          <View style={styles.value}>
            <Text variant="bodySmall" style={about}>
              {message("Lb7LDL")}(฿)
            </Text>
            <Text variant="titleLarge" style={{ color: colors.primary }}>
              {record.couponValue}
            </Text>
          </View>
          <View style={styles.column}>
            <Text variant="bodySmall" style={about}>
              {message("ddZ+Tt")}(฿)
            </Text>
            <Text variant="titleMedium">{record.amountTotal}</Text>
          </View>
          <View style={[styles.column, styles.time]}>
            <Text variant="bodySmall" style={about}>
              {message("JyaBK8")}
            </Text>
            <Text variant="bodyMedium">{record.thBuyTime}</Text>
          </View>
        </View>
        <View style={styles.dates}>
          <Text variant="bodySmall" style={about}>
            {message("ksmvM/")}:{record.thValidDateBegin}-{record.thValidDateEnd}
          </Text>
          {!!showReviewRecord && (
            <Text variant="bodySmall" style={styles.status}>
              {message("GHbKvu")}:{i18CouponStatus(status)}
            </Text>
          )}
        </View>
        {!!showReviewRecord && status === "REJECT" && !!refuseReasonContent && (
          <Text variant="bodySmall" style={[styles.reason, { color: colors.error }]}>
            {refuseReasonContent}
          </Text>
        )}
      </View>
      <Line borderColor={colors.outlineVariant} />
    </View>
  );
}

/**
 * The three columns share the width as 2:2:3. With 366 inside the padding, the two gaps of 8 leave
 * 350, which gives 100, 100 and 150, the widest for the time. The automatic left margin keeps the
 * status at the right edge, even when it wraps to a line of its own.
 */
const styles = StyleSheet.create({
  record: { gap: 8, padding: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  value: { flex: 2 },
  column: { flex: 2, alignItems: "center" },
  time: { flex: 3 },
  dates: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: 4 },
  status: { marginLeft: "auto" },
  reason: { textAlign: "right" },
});
