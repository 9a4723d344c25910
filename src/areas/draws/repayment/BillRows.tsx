/*
 * Draws a card for each bill with two separate press areas: the upper row ticks the bill, the
 * lower one opens it. Nothing is remembered here. The tick comes in with the bill and a press only
 * reports the bill's id, so the picture changes when the parent passes new bills. The lower row
 * leaves its figures to Amounts, which chooses between a birthday layout and a plain one.
 */
import { strings, type Amount } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Icon, Surface, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { CheckboxItem } from "../../../components";
import type { Id } from "./repaymentRecords";
import type { CheckedBill } from "./repaymentSums";

/**
 * The two callbacks get only the id, so the parent has to find the bill again by it; the same id
 * is the React key and must be unique in the list.
 */
interface BillRowsProps {
  bills: CheckedBill[];
  onToggle: (id: Id) => void;
  /** Shows how the bill has come about. */
  onOpen: (id: Id) => void;
}

/** The unpaid draws: which of them to pay, and what each comes to. */
export function BillRows({ bills, onToggle, onOpen }: BillRowsProps) {
  const { colors } = useTheme<MD3Theme>();

  // The cards are returned as a bare array with no wrapper, so the space between them is up to the
  // parent. An empty list draws nothing.
  return bills.map((bill) => {
    // Serves as the visible text and as the spoken label, which keeps the two alike. Without a
    // date it starts with a space rather than with "undefined".
    const title = `${bill.planRepayDateString ?? ""} ${strings("member_plan_reimbursement")}`;
    return (
      <Surface key={bill.id} elevation={1} style={styles.card}>
        <TouchableRipple
          accessibilityRole="checkbox"
          accessibilityLabel={title}
          accessibilityState={{ checked: bill.checked }}
          aria-checked={bill.checked}
          style={styles.row}
          onPress={() => onToggle(bill.id)}
        >
          <>
            <Text variant="titleSmall" style={styles.grow}>
              {title}
            </Text>
            <CheckboxItem checked={bill.checked} />
          </>
        </TouchableRipple>
        <View style={[styles.rule, { backgroundColor: colors.outlineVariant }]} />
        <TouchableRipple
          accessibilityRole="button"
          style={styles.row}
          onPress={() => onOpen(bill.id)}
        >
          <>
            <View style={styles.grow}>
              <Amounts bill={bill} />
            </View>
            <Icon source="greater-than" size={20} color={colors.onSurfaceVariant} />
          </>
        </TouchableRipple>
      </Surface>
    );
  });
}

/**
 * A birthday of 1 or 2 strikes the repayment through and puts another sum in its place: lateAmount
 * for 1, discountAmount for 2. With birthday 2, repayment 500, discountAmount 450 and
 * birthday_withdrawal 50, the row reads 500฿ struck out, then 450฿, then the note with 50฿. Any
 * other value, or none, shows the repayment itself as the main sum.
 */
function Amounts({ bill }: { bill: CheckedBill }) {
  const { colors } = useTheme<MD3Theme>();
  // For totalRepaymentAmount, undefined, null, 0 and "0" all leave out the last line. Its test is
  // turned into a boolean because a bare 0 would be drawn as text outside a Text, which React
  // Native does not allow.
  const { birthday, repayment, lateFee, totalRepaymentAmount } = bill;
  const strong = { color: colors.primary };
  const note = { color: colors.onSurfaceVariant };

  return (
    <>
      {birthday === 1 || birthday === 2 ? (
        <>
          <Text variant="bodyMedium" style={[styles.former, note]}>
            {repayment}฿
          </Text>
          <Text variant="titleLarge" style={strong}>
            {birthday === 1 ? bill.lateAmount : bill.discountAmount}฿
          </Text>
          <Text variant="bodySmall" style={note}>
            {birthday === 1
              ? `(${strings("birthday_latefee")}${lateFee ?? 0}฿)`
              : `${strings("birthday_discount")}${bill.birthday_withdrawal ?? 0}฿`}
          </Text>
        </>
      ) : (
        <View style={styles.plain}>
          <Text variant="titleLarge" style={strong}>
            {repayment}฿
          </Text>
          <Text variant="bodySmall" style={note}>
            {strings("withdraw_repay_tip", { amount: textOf(lateFee) })}
          </Text>
        </View>
      )}
      {!!Number(totalRepaymentAmount) && (
        <Text variant="bodySmall" style={note}>
          {strings("withdraw_repayment_tip", { amount: textOf(totalRepaymentAmount) })}
        </Text>
      )}
    </>
  );
}

/**
 * Only null and undefined become "0"; an empty string would stay empty.
 */
const textOf = (amount: Amount) => String(amount ?? 0);

/**
 * The card has no padding of its own: each row pads itself, so that both press areas reach the
 * card's edges.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  grow: { flex: 1 },
  rule: { height: StyleSheet.hairlineWidth, marginHorizontal: 16 },
  former: { textDecorationLine: "line-through" },
  plain: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 8 },
});
