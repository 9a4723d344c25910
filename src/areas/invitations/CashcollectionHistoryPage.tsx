/*
 * Lists a member's withdrawals, a card for each. RecordList loads them through the legacy store
 * and gives each record to the renderer, which draws the amount applied for, the further amounts,
 * the time and at last the state. Wording and colours of the state depend on the record's status
 * alone.
 */
import { strings, stringsOf } from "lib-native";
import { StyleSheet } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { cashCollectionHistory } from "../../store/actions/user";
import { legacyStore } from "../../store/legacyStore";
import { RecordLine, RecordList } from "./RecordList";

interface CashCollectionWithdrawalRecord {
  /**
   * RecordList demands an id; the other fields may be missing, and the drawing copes with that.
   */
  id: number | string;
  applicationAmount?: number;
  feeAmount?: number;
  rewardAmount?: number;
  /** Kept back for bills that were overdue. */
  deductionAmount?: number;
  /** What arrived. */
  withdrawAmount?: number;
  applicationTimeThDate?: string;
  status?: string;
  /**
   * The ending of a string key, read only when the payment has failed.
   */
  rejectionReason?: string | null;
}

/** What became of the member's withdrawals. */
export default function CashcollectionHistoryPage() {
  return (
    <RecordList
      load={() => legacyStore.dispatch(cashCollectionHistory<CashCollectionWithdrawalRecord>())}
      render={(record) => <Withdrawal record={record} />}
    />
  );
}

function Withdrawal({ record }: { record: CashCollectionWithdrawalRecord }) {
  const { colors } = useTheme<MD3Theme>();
  // Only amounts above zero get a line: with a fee of 5 and a reward of 0, just the fee is drawn.
  // `as const` keeps each pair a tuple; otherwise label and amount would share one type and the
  // comparison with 0 would not compile.
  const others = [
    [strings("withdraw_fee"), record.feeAmount],
    [strings("cashcollection_giveAmount"), record.rewardAmount],
    [strings("cashcollection_deductionAmount"), record.deductionAmount],
    [strings("withdraw_reach_amount"), record.withdrawAmount],
  ] as const;

  return (
    <>
      <RecordLine
        strong
        label={strings("user_invite_rewards_withdraw")}
        value={`${record.applicationAmount ?? ""}฿`}
      />
      {others.map(([label, amount]) =>
        amount && amount > 0 ? <RecordLine key={label} label={label} value={`${amount}฿`} /> : null,
      )}
      <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
        {record.applicationTimeThDate}
      </Text>
      <State record={record} />
    </>
  );
}

function State({ record }: { record: CashCollectionWithdrawalRecord }) {
  switch (record.status) {
    // Both statuses read the same to the member.
    case "OUTOFBEAUDITED":
    case "WAITINGFORPAYMENT":
      return (
        <Text variant="labelLarge" style={[styles.state, styles.waits]}>
          {strings("withdraw_applystatus_TOBEAUDITED")}
        </Text>
      );
    case "OUTOFPAYMENT":
      return (
        <Text variant="labelLarge" style={[styles.state, styles.paid]}>
          {strings("withdraw_applystatus_OUTOFPAYMENT")}
        </Text>
      );
    // The reason is nested in the same Text, so it runs on after the status and wraps with it, in
    // its own colour.
    case "OUTOFPAYMENTFAIL":
      return (
        <Text variant="labelLarge" style={styles.failed}>
          {strings("withdraw_applystatus_OUTOFPAYMENTFAIL")}{" "}
          <Text variant="labelLarge" style={styles.reason}>
            {stringsOf("withdraw_applysreason_", record.rejectionReason)}
          </Text>
        </Text>
      );
    // A status that is missing or not known here adds nothing; the rest of the card is still
    // drawn.
    default:
      return null;
  }
}

/**
 * `overflow` belongs to the rounded corners: on iOS a Text would otherwise paint its background
 * square.
 */
const styles = StyleSheet.create({
  // Light colours need a dark ground, in both schemes.
  state: {
    alignSelf: "flex-start",
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: "hidden",
    backgroundColor: "#2F2A22",
  },
  waits: { color: "#ff7b26" },
  paid: { color: "#7cfc00" },
  failed: { color: "#999999" },
  reason: { color: "#E5443A" },
});
