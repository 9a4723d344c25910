/*
 * Lists a month's bill as one card for each date, with a row for each entry. `textsOf` turns an
 * entry's type into a label, an amount and perhaps an action, and `Entry` draws the row from those
 * alone. `month` is passed down because the penalty page is opened by month, whereas orders are
 * opened by their `orderSn`.
 */
import { accAdd, baht, message, navigate, recordsOf, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Surface, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import type { BillDateGroup, BillDetailJsonVo } from "./billRecords";
import { sumWithFees } from "./billSums";

interface BillEntriesProps {
  groups?: BillDateGroup[] | null;
  /** Whose bill they stand on. */
  month: string;
}

/** Everything that makes up a month's bill, day by day. */
export function BillEntries({ groups, month }: BillEntriesProps) {
  const { colors } = useTheme<MD3Theme>();
  // These are date groups, so the count above the cards tells dates and not entries: five entries
  // on two dates count as 2.
  const days = recordsOf(groups);

  return (
    <>
      <BillCount count={days.length} />
      {days.map(({ date, billDetailJsonVos }, place) => (
        <Surface key={place} elevation={1} style={styles.card}>
          <Text variant="bodySmall" style={[styles.date, { color: colors.onSurfaceVariant }]}>
            {date}
          </Text>
          {recordsOf(billDetailJsonVos).map((entry, number) => (
            <Entry key={number} entry={entry} month={month} />
          ))}
        </Surface>
      ))}
    </>
  );
}

const BillCount = ({ count }: { count: number }) => (
  <Text variant="labelMedium">{message("s9vajv", { count })}</Text>
);

interface EntryTexts {
  label?: string;
  /** Before its discount. */
  former?: string;
  amount?: string;
  /**
   * Left out where the row leads nowhere; `Entry` then draws it as plain text.
   */
  open?: () => void;
}

/** What an entry says and where it leads. */
function textsOf(entry: BillDetailJsonVo, month: string): EntryTexts {
  const { type, orderSn, amount } = entry;
  const toOrder = () => navigate("BillViewPage", { orderSn });
  switch (type) {
    // The large amount is the instalment, not the price. The former price is amount plus fee, so
    // 100 with a fee of 5 shows 105 struck through; only a discount of exactly 0 leaves it out.
    case "SHOP":
      return {
        label: entry.orderProductInfo,
        former: entry.discountAmount === 0 ? undefined : baht(accAdd(amount, entry.fee)),
        amount: `${baht(entry.instalmentAmount)} >`,
        open: toOrder,
      };
    // One page serves the penalties of the whole month, so the month is passed and not the order.
    case "PENALTY":
      return {
        label: strings("bill_repaytype_PENALTY"),
        amount: `${baht(entry.penalty)} >`,
        open: () => navigate("BillPenaltyPage", { month }),
      };
    case "REPAYMENT":
      return { label: strings("bill_repaytype_REPAYMENT"), amount: baht(amount) };
    // This case and ARREARS show the sum from `sumWithFees`, while REPAYMENT, REFUND and SURPLUS
    // show the bare `amount`.
    case "DERATE":
      return { label: strings("bill_repaytype_DERATE"), amount: baht(sumWithFees(entry)) };
    case "ARREARS":
      return { label: strings("bill_repaytype_ARREARS"), amount: baht(sumWithFees(entry)) };
    case "REFUND":
      return { label: strings("bill_repaytype_REFUND"), amount: baht(amount) };
    case "SURPLUS":
      return { label: strings("bill_repaytype_SURPLUS"), amount: baht(amount) };
    // A type not listed above still gets a row that opens its order, but without a label or an
    // amount.
    default:
      return { open: toOrder };
  }
}

function Entry({ entry, month }: { entry: BillDetailJsonVo; month: string }) {
  const { colors } = useTheme<MD3Theme>();
  const { label, former, amount, open } = textsOf(entry, month);

  const row = (
    <View style={styles.row}>
      <Text variant="bodyMedium" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <Text variant="titleSmall" style={{ color: colors.primary }}>
        {former && (
          <Text variant="bodySmall" style={[styles.former, { color: colors.onSurfaceVariant }]}>
            {former}
            {"  "}
          </Text>
        )}
        {amount}
      </Text>
    </View>
  );
  // Only rows with an action are wrapped, so a screen reader does not announce the others as
  // buttons.
  if (!open) return row;
  return (
    <TouchableRipple accessibilityRole="button" onPress={open}>
      {row}
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 8, borderRadius: 12 },
  date: { paddingHorizontal: 16, paddingVertical: 4 },
  row: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
  },
  label: { flex: 1 },
  former: { textDecorationLine: "line-through" },
});
