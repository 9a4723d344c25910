/*
 * Fetches the repaid bills and lists them with the amount paid and the planned date. The arrow of
 * a row leads to the detail page with that bill's id, which is all that page needs to load its own
 * data. Nothing is passed on from the list itself.
 */
import { navigate, recordsOf, strings, useVisitData, type Amount } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { IconButton, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, useBottomInset } from "../../../components";
import { dispatchHistoryList } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { Id } from "./repaymentRecords";

/**
 * Only the id is certain: it is the React key and the billId for the detail page. Without an
 * amount the row shows just the ฿ sign, and without a date the arrow's label ends after its first
 * words.
 */
interface RepaidBill {
  id: Id;
  actualRepaymentAmount?: Amount;
  planRepayDateString?: string;
}

/**
 * The list may be absent or null, so it goes through recordsOf before its length is read.
 */
interface RepaidBills {
  alreadyPaymentList?: RepaidBill[] | null;
}

/** The draws that have been paid back. */
export default function Historylist() {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useBottomInset() + 24;
  const { data, failed, retry } = useVisitData(
    async () => {
      // A missing payload or list has to end up as an empty list here, because undefined would be
      // taken for an answer still to come.
      const { payload } = await legacyStore.dispatch(dispatchHistoryList<RepaidBills>());
      return recordsOf(payload?.alreadyPaymentList);
    },
    { asksAfterLogin: true },
  );

  // An empty array is truthy, so this catches only the time before an answer. It has to stand
  // before the length test, which would fail on undefined.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  if (data.length === 0) return <Nodata />;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.list, { paddingBottom }]}
    >
      {data.map(({ id, actualRepaymentAmount, planRepayDateString }) => (
        <Surface key={id} elevation={1} style={styles.row}>
          <View style={styles.text}>
            <Text variant="titleMedium">
              {strings("withdraw_repaytype_REPAYMENT")}
              {actualRepaymentAmount}฿
            </Text>
            <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
              {planRepayDateString}
            </Text>
          </View>
          <IconButton
            icon="chevron-right"
            accessibilityLabel={`${strings("withdraw_repay_detail")} ${planRepayDateString ?? ""}`}
            iconColor={colors.onSurfaceVariant}
            onPress={() => navigate("WithHistoryDetailPage", { billId: id })}
          />
        </Surface>
      ))}
    </ScrollView>
  );
}

/**
 * There is no padding on the right, since the icon button brings its own space there.
 */
const styles = StyleSheet.create({
  list: { padding: 12, gap: 12 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: 16,
    paddingVertical: 8,
    borderRadius: 12,
  },
  text: { flex: 1, gap: 4 },
});
