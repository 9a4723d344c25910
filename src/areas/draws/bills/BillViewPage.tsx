/*
 * Shows one order's instalments, each in its own card, under a head with amounts and fees added
 * up. The order number comes from the route, and without it no request is made. amountOf decides
 * for each instalment whether its sum is added up here or taken from the servers.
 */
import { accAdd, baht, recordsOf, strings, type Amount } from "lib-native";
import { StyleSheet } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { billOrderDetail } from "../../../store/actions/billList";
import { legacyStore } from "../../../store/legacyStore";
import { BillHead, BillPage } from "./BillPage";
import { BillRow } from "./BillRow";
import { isNothing } from "./billSums";

interface PlanDetail {
  instalmentInfo?: string;
  /**
   * Spelled with a capital R, unlike its neighbours; the row reads it under exactly this key, and
   * a missing date leaves just the label.
   */
  RepaymentDateString?: string;
  amount?: Amount;
  fee?: Amount;
  discountAmount?: Amount;
  /** What is left once the discount is off. */
  instalmentAmount?: Amount;
}

interface BillOrderView {
  /**
   * The two totals are added for the head. Where order is null the head shows a bare "฿" instead
   * of a sum.
   */
  order?: { instalmentAmounts?: Amount; instalmentFees?: Amount } | null;
  planDetails?: PlanDetail[] | null;
}

interface BillViewProps {
  route: { params?: { orderSn?: string } };
}

/** All instalments of one order. */
export default function BillViewPage({ route }: BillViewProps) {
  const { colors } = useTheme<MD3Theme>();
  const orderSn = route.params?.orderSn;

  return (
    <BillPage
      load={
        orderSn
          ? () => legacyStore.dispatch(billOrderDetail<BillOrderView>({ orderSn }))
          : undefined
      }
    >
      {({ order, planDetails }) => (
        <>
          <BillHead
            label={strings("bill_view_monthamount")}
            amount={order ? baht(accAdd(order.instalmentAmounts, order.instalmentFees)) : "฿"}
          />
          {recordsOf(planDetails).map((each, place) => (
            <Surface key={place} elevation={1} style={styles.card}>
              <Text variant="titleSmall" style={[styles.info, { color: colors.onSurfaceVariant }]}>
                {each.instalmentInfo}
              </Text>
              <BillRow
                title={`${strings("bill_repaydate")}${each.RepaymentDateString ?? ""}`}
                amount={amountOf(each)}
                amountNote={strings("bill_view_containfee").trim()}
              />
            </Surface>
          ))}
        </>
      )}
    </BillPage>
  );
}

/**
 * With amount 300, fee 20 and a discount of 0 or "0" this shows 320. With a discount of 50 it
 * shows instalmentAmount as sent, say 270, without subtracting anything itself. A discount that
 * isAmount refuses does not count as nothing, so then instalmentAmount is shown as well.
 */
const amountOf = ({ discountAmount, amount, fee, instalmentAmount }: PlanDetail) =>
  baht(isNothing(discountAmount) ? accAdd(amount, fee) : instalmentAmount);

const styles = StyleSheet.create({
  card: { paddingTop: 12, borderRadius: 12 },
  info: { paddingHorizontal: 16 },
});
