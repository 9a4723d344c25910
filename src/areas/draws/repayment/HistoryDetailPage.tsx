/*
 * Loads one bill by the id in the route and shows its sum on top and its movements below. The
 * request goes through legacyStore, and useVisitData tells whether an answer is still awaited, has
 * failed or has come. Each movement is drawn by Line, which words it by its category.
 */
import { recordsOf, strings, stringsOf, useVisitData } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, useBottomInset } from "../../../components";
import { dispatchHistoryDetail } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { BillDetails, BillLine, Id } from "./repaymentRecords";

/**
 * Both params and billId may be missing. The request is made all the same, with an empty id.
 */
interface HistoryDetailProps {
  route: { params?: { billId?: Id } };
}

/** One draw that has been paid back, and how. */
export default function Historydetail({ route }: HistoryDetailProps) {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useBottomInset() + 24;
  // The answer has three outcomes, handled in this order below: nothing yet, an answer without
  // details, and details to show.
  const { data, failed, retry } = useVisitData(
    async () => {
      const { payload } = await legacyStore.dispatch(
        dispatchHistoryDetail<BillDetails>({
          billId: route.params?.billId ?? "",
        }),
      );
      // Wrapped in an object so that an answer without payload is still truthy. Returned bare, it
      // would look like no answer at all, and the page would go on loading instead of showing
      // Nodata.
      return { details: payload };
    },
    { asksAfterLogin: true },
  );

  // The retry is offered only after a failure; before that the spinner stands alone.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  if (!data.details) return <Nodata />;
  // Each part may be missing without the other: without withdrawalBill only the heading is left
  // out, and the lines are drawn as usual.
  const { withdrawalBill, withdrawalBillDetails } = data.details;
  return (
    <ScrollView
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.page, { paddingBottom }]}
    >
      {withdrawalBill && (
        <View style={styles.head}>
          <Text style={styles.due}>
            {withdrawalBill.planRepayDateString}
            {strings("detail_yinghuan")}
          </Text>
          <Text style={[styles.sum, { color: colors.primary }]}>{withdrawalBill.repayment}฿</Text>
        </View>
      )}
      {recordsOf(withdrawalBillDetails).map((line) => (
        <Line key={line.id} line={line} />
      ))}
    </ScrollView>
  );
}

/**
 * The title is looked up from the prefix and the line's category, so a new category needs a text
 * of its own. Only CASH_WITHDRAWAL gets the second note under its amount.
 */
function Line({ line }: { line: BillLine }) {
  const { colors } = useTheme<MD3Theme>();
  const quiet = { color: colors.onSurfaceVariant };

  return (
    <Surface elevation={1} style={styles.row}>
      <View style={styles.left}>
        <Text variant="titleSmall">{stringsOf("withdraw_repaytype_", line.detailCategory)}</Text>
        <Text variant="bodySmall" style={quiet}>
          {line.operationTypeDateString}
        </Text>
      </View>
      <View style={styles.right}>
        <Text variant="bodyMedium" style={quiet}>
          {line.amount}฿
        </Text>
        {line.detailCategory === "CASH_WITHDRAWAL" && (
          <Text variant="bodySmall" style={quiet}>
            {strings("bill_view_containfee").trim()}
          </Text>
        )}
      </View>
    </Surface>
  );
}

/**
 * The two sides share a row 6 to 4: of 300 points inside the padding, the left one takes 180 and
 * the right one 120.
 */
const styles = StyleSheet.create({
  page: { padding: 12, gap: 12 },
  head: { alignItems: "center", gap: 4, paddingVertical: 16 },
  due: { fontSize: 14, textAlign: "center" },
  sum: { fontSize: 25, lineHeight: 34, fontWeight: "700" },
  row: { flexDirection: "row", alignItems: "center", padding: 16, borderRadius: 12 },
  left: { flex: 6, gap: 4 },
  right: { flex: 4, alignItems: "flex-end", gap: 4 },
});
