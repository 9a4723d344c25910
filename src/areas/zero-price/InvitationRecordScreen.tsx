/*
 * Lists an order's helpers under a Strip, in the order they are given, or a single text when there
 * are none. It loads nothing itself: ContinueInviteScreen and OrderPage pass in the details of the
 * order they have read.
 */
import { message } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { campaignColors } from "./campaignColors";
import type { SpreadPresentDetail } from "./presentOrders";
import { Strip } from "./Strip";

interface InvitationRecordScreenProps {
  /**
   * Has to be a list, as its length is read at once; the callers pass detailVos through recordsOf
   * first.
   */
  spreadPresentDetails: SpreadPresentDetail[];
}

/** The friends who have helped with an order. */
export const InvitationRecordScreen = ({ spreadPresentDetails }: InvitationRecordScreenProps) => (
  <View style={styles.box}>
    <Strip text={message("74tbi1")} />
    {spreadPresentDetails.map(({ spreadTime, personName, spreadTypeText }, place) => (
      <View key={place} style={styles.row}>
        <Text variant="bodySmall" style={styles.quarter}>
          {spreadTime}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {personName}
        </Text>
        <Text variant="bodySmall" style={styles.quarter}>
          {spreadTypeText}
        </Text>
        <Text style={styles.amount}>22.34</Text>
      </View>
    ))}
    {!spreadPresentDetails.length && <Text style={styles.none}>{message("bF4W9Q")}</Text>}
  </View>
);

/**
 * The four columns take 25, 35, 25 and 15 percent, which fills the row exactly, so widening one
 * means narrowing another. The box hides its overflow because the Strip has square corners that
 * would cover the round ones.
 */
const styles = StyleSheet.create({
  box: { overflow: "hidden", borderRadius: 12, backgroundColor: campaignColors.card },
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    paddingVertical: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: campaignColors.warm,
  },
  quarter: { width: "25%", textAlign: "center" },
  name: { width: "35%", textAlign: "center" },
  amount: { width: "15%", textAlign: "center", color: campaignColors.accent },
  none: { padding: 24, textAlign: "center" },
});
