/*
 * Draws the instalment chooser: what is paid now, a row of rates, and a row of plans for the
 * chosen rate. It keeps no state. A choice is a pair of positions, one in each row; a press hands
 * a new pair to setAgings, and the screen changes only when the parent passes the new choice and
 * its amounts back in.
 */
import { baht, ownText, Separateamount, strings } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { scalePx2dp } from "../../../components";
import type { InstalmentTable } from "../../../store/productRecords";
import { Choice } from "./Choice";
import {
  fullPriceRate,
  periodsText,
  plansAt,
  rateKeys,
  times,
  type PlanAmounts,
  type PlanChoice,
} from "./instalmentPlans";

interface AgingProps {
  list?: InstalmentTable;
  /** The SKU's key in the table. */
  id: string;
  /**
   * The quantity. It goes into the monthly amounts of the plan row here, while the figures in
   * amounts are drawn as they come.
   */
  cnt: number;
  choice: PlanChoice;
  amounts: PlanAmounts;
  /**
   * Gets the whole pair each time. Another rate has its own list of plans, so an old plan position
   * could point past its end; pressing a rate therefore starts at plan 0. From { rate: 1, plan: 2
   * }, the third rate gives { rate: 2, plan: 0 }, and the second plan then { rate: 2, plan: 1 }.
   */
  setAgings: (choice: PlanChoice) => void;
}

/** How much is paid at once, and over how many months the rest. */
export function Aging({ list, id, cnt, choice, amounts, setAgings }: AgingProps) {
  const rates = rateKeys(list);
  // Depends on the SKU, while the rates come from the whole table. Where the SKU has no plan at
  // this rate, the lower row is empty and the other rates can still be pressed.
  const plans = plansAt(list, choice.rate, id);

  return (
    <>
      <Text style={styles.title}>{strings("product_pay_month")}</Text>
      <View>
        {!!amounts.downPaymentMarketPrice && (
          <Text style={styles.quiet}>
            {strings("product_marketPriceValue")}:{" "}
            <Text style={[styles.quiet, styles.struck]}>
              {Separateamount(amounts.downPaymentMarketPrice)}
            </Text>
            ฿
          </Text>
        )}
        <Text variant="bodyLarge">
          {strings("order_downpayment")}:{" "}
          <Text style={styles.amount}>{baht(amounts.downPaymentMoney)}</Text>
        </Text>
      </View>
      <ScrollView
        horizontal
        persistentScrollbar={rates.length > 3}
        showsHorizontalScrollIndicator={rates.length > 3}
        contentContainerStyle={styles.row}
      >
        {rates.map((rate, place) => (
          <Choice
            key={rate}
            text={rate === fullPriceRate ? ownText("fullPrice") : `${rate}%`}
            chosen={place === choice.rate}
            style={styles.rate}
            onPress={() => setAgings({ rate: place, plan: 0 })}
          />
        ))}
      </ScrollView>
      <Text variant="bodyLarge">
        {strings("settle_month_amount")}:{" "}
        <Text style={styles.amount}>{baht(amounts.downPeriods)}</Text> × {amounts.downPeriodsM}{" "}
        <Text style={styles.quiet}>({strings("product_pay_tip")})</Text>
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {plans.map((plan, place) => (
          <Choice
            key={plan.id}
            text={`${Separateamount(times(plan.average, cnt))} × ${periodsText(plan)}฿`}
            chosen={place === choice.plan}
            style={styles.plan}
            onPress={() => setAgings({ ...choice, plan: place })}
          />
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 18, lineHeight: 28, textAlign: "center" },
  quiet: { color: "#6B6B6B" },
  struck: { textDecorationLine: "line-through" },
  amount: { fontSize: 18, fontWeight: "700" },
  row: { gap: 8, paddingBottom: 8 },
  rate: { width: scalePx2dp(100) },
  plan: { minWidth: scalePx2dp(130) },
});
