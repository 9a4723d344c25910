/*
 * Lists the member's card applications. RecordList runs the load, which dispatches cardListRecord
 * to the legacy store, and calls render for a record to get its content. CardApplyItem lays out
 * type, days, date and source, and leaves the outcome to ReviewState, which turns the status into
 * a coloured badge.
 */
import { message, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { cardListRecord } from "../../../store/actions/card";
import type { WithdrawalCard } from "../../../store/cardRecords";
import { legacyStore } from "../../../store/legacyStore";
import { RecordList } from "../../invitations/RecordList";
import { cardSourceName, cardTypeName } from "./cardWords";

/** Every card that the member ever asked for, and what became of it. */
export default function BuyRecord() {
  // The type argument ties load and render together: both deal in WithdrawalCard, so a change of
  // that record shows up here at compile time.
  return (
    <RecordList<WithdrawalCard>
      load={() => legacyStore.dispatch(cardListRecord())}
      render={(record) => <CardApplyItem record={record} />}
    />
  );
}

function CardApplyItem({ record }: { record: WithdrawalCard }) {
  const { colors } = useTheme<MD3Theme>();

  // A fragment is enough, since the item adds no frame or spacing of its own around these lines.
  return (
    <>
      <View style={styles.line}>
        <Text variant="titleMedium" style={styles.name}>
          {cardTypeName(record.cardType)}
        </Text>
        <Text variant="titleMedium">{record.cardDays}วัน</Text>
      </View>
      <Text variant="bodyMedium">
        {message("Y7lVmc")}: {"\u00A0"}
        {record.createDateTH}
      </Text>
      <ReviewState record={record} />
      <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
        {message("UmULII")}: {"\u00A0"}
        {cardSourceName(record)}
      </Text>
    </>
  );
}

/** Its colours are grounds: as letters, none of them can be read in both light and dark. */
function ReviewState({ record: { status, refuseReasonThText } }: { record: WithdrawalCard }) {
  // The three badges exclude one another, and the checks run from here down; a status that matches
  // none of them ends in the blank line below.
  if (status === "PENDING_REVIEW") {
    return (
      <Text style={[styles.state, styles.pending]}>{strings("order_status_PENDING_REVIEW")}</Text>
    );
  }
  if (status === "SUCCESS") {
    return <Text style={[styles.state, styles.approved]}>{strings("member_card_approved")}</Text>;
  }
  // A refusal without a reason is treated like an unknown status. The single space keeps a line of
  // text in the item, so its height does not collapse where there is nothing to say.
  if (status !== "REJECT" || !refuseReasonThText) return <Text> </Text>;
  return (
    <Text style={[styles.state, styles.refused]}>
      {message("WaVXaz")}: {"\u00A0"}
      {refuseReasonThText}
    </Text>
  );
}

/**
 * Each badge fixes letters and ground as a pair, outside the theme; change one and the contrast
 * with the other has to be checked again.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  name: { flex: 1 },
  state: { alignSelf: "flex-start", paddingVertical: 4, paddingHorizontal: 8, borderRadius: 8 },
  pending: { color: "#1E1B16", backgroundColor: "#ff7b26" },
  approved: { color: "#1E1B16", backgroundColor: "#7cfc00" },
  refused: { color: "#FFFFFF", backgroundColor: "#c31010" },
});
