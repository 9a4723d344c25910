/*
 * Lays out the month's figures in two rows of three: how many friends, the price for one, and the
 * sum. The first row is about registrations, the second about applications. Counts and sums come
 * from the month's part of the info, the prices from the info itself.
 */
import { message, Separateamount, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import { figure } from "./rewardRules";

/** This month's friends, at which price, and what they have brought. */
export function MonthTable({ info }: { info: CashCollectionInfo }) {
  // Without a month the cells are still drawn, each from an undefined value.
  const month = info.shareMonthInfo ?? {};
  // Here figure only tells whether there is a value: its empty text is passed on by &&, so no lone
  // ฿ appears. Otherwise Separateamount writes the sum.
  const amount = (value?: number | null) => figure(value, "") && `${Separateamount(value)}฿`;

  return (
    <View style={styles.table}>
      <Figures
        headings={[
          strings("cashcollection_registration_month"),
          message("O6vZrk"),
          message("o2TmD0"),
        ]}
        values={[
          figure(month.shareRegisterOneCount, " คน"),
          figure(info.registerOneUnitPrice, "฿"),
          amount(month.registerOneAmount),
        ]}
      />
      <Figures
        headings={[
          strings("cashcollection_applications_month"),
          strings("cashcollection_Application_unit_price"),
          strings("cashcollection_Apply_for_commission"),
        ]}
        values={[
          figure(month.shareAuthenticationOneCount, " คน"),
          figure(info.authenOneUnitPrice, "฿"),
          amount(month.authenOneAmount),
        ]}
      />
    </View>
  );
}

/**
 * Values belong to headings by position, so both lists need the same order and length. The heading
 * is also the React key, so no two in a row may be alike.
 */
function Figures({ headings, values }: { headings: string[]; values: string[] }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={[styles.row, { borderColor: colors.outlineVariant }]}>
      {headings.map((heading, place) => (
        <View key={heading} style={styles.cell}>
          <Text variant="bodySmall" style={[styles.text, { color: colors.onSurfaceVariant }]}>
            {heading}
          </Text>
          <Text variant="titleMedium" style={[styles.text, { color: colors.primary }]}>
            {values[place]}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Spreading each cell's content keeps the values on one level at the bottom when one heading wraps
 * and its neighbours do not.
 */
const styles = StyleSheet.create({
  table: { gap: 12 },
  row: { flexDirection: "row", gap: 8, paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth },
  cell: { flex: 1, justifyContent: "space-between", gap: 4 },
  text: { textAlign: "center" },
});
