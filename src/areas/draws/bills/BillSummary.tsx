/*
 * Chooses what a month's bill says from its status: an amount still open, a bill that is paid, or
 * one not yet due. The component keeps no state: the tick and the coins come from the parent, and
 * onCoins reports a change back to it. Open amounts pass through shown, which takes off ticked
 * coins, while a paid amount is formatted as it is. A month without lines or with another status
 * ends in the text for no bill.
 */
import { baht, compareAmounts, plainBaht, strings, type Amount } from "lib-native";
import { StyleSheet } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { DeductionCheckbox } from "../../orders/order-upload/DeductionCheckbox";
import type { BillMonthView } from "./billRecords";
import { lessCoins } from "./billSums";

interface BillSummaryProps {
  view: BillMonthView;
  coins: Amount;
  /** The coins are taken off what is shown; the slip's page asks again. */
  integralDeduction: boolean;
  onCoins: (ticked: boolean) => void;
}

/** What is left to pay of a month's bill, and until when. */
export function BillSummary({ view, coins, integralDeduction, onCoins }: BillSummaryProps) {
  const { colors } = useTheme<MD3Theme>();
  const { status, birthday } = view;
  // With coins of 30 ticked, a total of 500 is shown as 470. A total of 0 stays 0, since lessCoins
  // lowers only what is above 0.
  const shown = (total: Amount) => baht(integralDeduction ? lessCoins(total, coins) : total);
  const large = { color: colors.primary };
  const quiet = { color: colors.onSurfaceVariant };

  const repayDate = (
    <Text variant="bodyMedium" style={quiet}>
      {strings("bill_repaydate")}
      {view.repayDateString}
    </Text>
  );
  // Returns undefined where there is nothing to show, which the ?? below turns into the text for
  // no bill.
  const content = () => {
    // Comes before the status, so a month without lines counts as no bill even when it has a
    // status or totals.
    if (!view.billDetailJsonsGroupByDate?.length) return undefined;
    // On a birthday the usual total is struck out and resAmount stands large below it; ticked
    // coins lower both. birthday may also be a number or an empty text, hence the !! further down,
    // which keeps a 0 from being drawn as a child.
    if (status === "NON_REPAYMENT" || status === "PART_REPAYMENT") {
      return (
        <>
          <Text variant="titleSmall">{strings("bill_lastrepay")}(฿)</Text>
          {birthday ? (
            <>
              <Text variant="titleMedium" style={[styles.former, quiet]}>
                {shown(view.nonAmountTotal)}
              </Text>
              <Text variant="displaySmall" style={large}>
                {shown(view.resAmount)}
              </Text>
            </>
          ) : (
            <Text variant="displaySmall" style={large}>
              {shown(view.nonAmountTotal)}
            </Text>
          )}
          {compareAmounts(coins, 0) > 0 && (
            <DeductionCheckbox
              label={`${strings("member_points_integral_deduction_amount")}:`}
              amount={plainBaht(coins)}
              checked={integralDeduction}
              onChange={onCoins}
            />
          )}
          {!!birthday && (
            <Text variant="bodyMedium" style={styles.text}>
              {strings("birthday_latefee")}
              {view.nonRepayPenaltyAmount}
            </Text>
          )}
          {repayDate}
        </>
      );
    }
    // Nothing is left to pay here, so there is no checkbox and a tick does not change the amount.
    if (status === "REPAYMENT") {
      return (
        <>
          <Text variant="displaySmall" style={large}>
            {baht(view.alreadyAmountTotal)}
          </Text>
          <Text variant="titleSmall">{strings("bill_norepay_tip")}</Text>
          {repayDate}
        </>
      );
    }
    // Has no checkbox of its own, but a tick the parent still holds lowers this amount too.
    if (status === "NON_BILL") {
      return (
        <>
          <Text variant="titleSmall">{strings("bill_delayrepay")}</Text>
          <Text variant="displaySmall" style={large}>
            {shown(view.nonAmountTotal)}
          </Text>
          {repayDate}
        </>
      );
    }
    return undefined;
  };

  return (
    <Surface elevation={1} style={styles.card}>
      {content() ?? <Text variant="titleMedium">{strings("bill_nobill")}</Text>}
    </Surface>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "center", gap: 4, padding: 16, borderRadius: 12 },
  former: { textDecorationLine: "line-through" },
  text: { textAlign: "center" },
});
