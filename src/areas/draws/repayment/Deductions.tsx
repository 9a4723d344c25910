/*
 * Sets out a bill calculation as lines: the planned total, what has been paid, what is taken off,
 * and what remains. Sums over the bills come from totalsOf, while the coupon, the coins and the
 * final amount are read from repayment as they were handed in. Nothing is changed here; ticking
 * the coins only calls onCoins, and the new figures arrive with the next props.
 */
import { baht, compareAmounts, message, plainBaht, strings, type Amount } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { AmountLine } from "../../../components/AmountLine";
import { DeductionCheckbox } from "../../orders/order-upload/DeductionCheckbox";
import type { RepaymentConfirmInfo } from "./repaymentRecords";
import { totalsOf, type Repayment } from "./repaymentSums";

/**
 * The coins can be switched only while pointsAmount is above zero, because the checkbox is not
 * drawn otherwise and onCoins is then out of reach.
 */
interface DeductionsProps {
  info: RepaymentConfirmInfo;
  repayment: Repayment;
  onCoins: () => void;
}

/**
 * Only "BuyCoupon" has a text of its own; any other channel, and a missing one, share the second.
 */
export const couponLabel = (channel?: string) =>
  message(channel === "BuyCoupon" ? "nmhzIT" : "YwB5e6");

/**
 * Zero counts as not above, so a line without effect is left out instead of showing 0.
 */
const isAbove = (amount: Amount) => compareAmounts(amount, 0) > 0;

/** What the bills come to, and everything that lowers it. */
export function Deductions({ info, repayment, onCoins }: DeductionsProps) {
  const { colors, dark } = useTheme<MD3Theme>();
  // These two are tested separately below: a date without an amount still shows its sentence, with
  // "0" filled in for the amount.
  const { needRepaymentAmount, validDate } = info;
  const { pointsAmount, couponDiscount, couponChannel } = repayment;
  // These totals feed the single lines only. The remainder at the end is repayment.amount and is
  // not added up from them, so a deduction added here does not lower it.
  const totals = totalsOf(repayment.list);
  // The order here is the order on screen, and the label is also the React key, so no two labels
  // may be equal. Amounts are positive and get their minus sign when drawn: a coupon of 50 with
  // the other two at 0 gives one line, with -50.
  const takenOff: [label: string, amount: number][] = [
    [couponLabel(couponChannel), couponDiscount],
    [message("9+XT3K"), totals.shareBillMomentDeductAmountTotal],
    [strings("member_withdrawal_point_deduction_total"), totals.pointDeductionTotal],
  ];
  const orange = { color: dark ? "#FF9D5C" : "#C2410C" };

  return (
    <Surface elevation={1} style={styles.card}>
      {isAbove(pointsAmount) && (
        <DeductionCheckbox
          label={`${strings("member_points_integral_deduction_amount")}:`}
          amount={plainBaht(pointsAmount)}
          checked={repayment.integralDeduction}
          onChange={onCoins}
        />
      )}
      <AmountLine
        label={strings("member_withdrawal_plan_repayment_total")}
        amount={plainBaht(totals.repaymentAmountTotal)}
      />
      {isAbove(totals.hadRepaymentAmountTotal) && (
        <AmountLine
          label={strings("member_withdrawal_had_repayment_total")}
          amount={plainBaht(totals.hadRepaymentAmountTotal)}
        />
      )}
      {takenOff.map(
        ([label, amount]) =>
          isAbove(amount) && (
            <AmountLine key={label} label={label} amount={`-${plainBaht(amount)}`} />
          ),
      )}
      <AmountLine
        label={strings("member_withdrawal_none_repayment_total")}
        amount={baht(repayment.amount)}
      />
      {isAbove(needRepaymentAmount) && (
        <View style={styles.need}>
          <Text variant="titleMedium" style={[styles.shrink, orange]}>
            {message("snbk4T")}:
          </Text>
          <Text variant="titleLarge" style={orange}>
            {plainBaht(needRepaymentAmount)}
          </Text>
        </View>
      )}
      {!!validDate && (
        <Text variant="bodyMedium">
          {message("ZrssUB", { validDate, needRepaymentAmount: String(needRepaymentAmount ?? 0) })}{" "}
          <Text style={{ color: colors.error }}>{message("1lSPvQ")}</Text>
        </Text>
      )}
    </Surface>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, padding: 16, borderRadius: 12 },
  need: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  shrink: { flexShrink: 1 },
});
