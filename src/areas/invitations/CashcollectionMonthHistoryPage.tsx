/*
 * Lists what a member earned through invitations, a card for each month. RecordList fetches the
 * months through the legacy store, and each card sets counts of friends beside the amounts they
 * brought, followed by awards and the total. The total is the server's own figure and is not added
 * up here.
 */
import { strings } from "lib-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { dispatchCashMonthInfo } from "../../store/actions/user";
import { legacyStore } from "../../store/legacyStore";
import { RecordLine, RecordList } from "./RecordList";

interface CashCollectionMonthRecord {
  id: number | string;
  yearMonth?: string;
  /**
   * Counts and amounts belong together in pairs: those with "One" are drawn under the primary
   * label, those with "Two" under the secondary one.
   */
  shareRegisterOneCount?: number;
  registerOneAmount?: number;
  shareAuthenticationOneCount?: number;
  authenOneAmount?: number;
  /** Friends of friends. */
  shareAuthenticationTwoCount?: number;
  authenTwoAmount?: number;
  numberAwardAmount?: number;
  rankingAwardAmount?: number;
  monthTotalAmount?: number;
}

/** What invited friends have brought, month by month. */
export default function CashcollectionMonthHistoryPage() {
  return (
    <RecordList
      load={() => legacyStore.dispatch(dispatchCashMonthInfo<CashCollectionMonthRecord>())}
      render={(record) => <Month record={record} />}
    />
  );
}

/**
 * A count of 3 and an amount of 60 give "3คน (60฿)". Null and missing values both count as 0, so a
 * month without friends still reads "0คน (0฿)".
 */
const friends = (count?: number | null, amount?: number | null) =>
  `${count ?? 0}คน (${amount ?? 0}฿)`;

function Month({ record }: { record: CashCollectionMonthRecord }) {
  const { colors } = useTheme<MD3Theme>();
  // Each label is joined from two strings without a space, so changing one of these texts changes
  // more than one line.
  const first = strings("member_primary_user");
  const second = strings("member_secondary_user");
  const registrations = strings("member_number_registrations");
  const applications = strings("member_number_applications");
  // Unlike the lines about friends, an award of 0 or none at all is left out.
  const awards = [
    [strings("cashcollection_Sharing_Excellence_Award"), record.numberAwardAmount],
    [strings("cashcollection_Ranking_reward_amount"), record.rankingAwardAmount],
  ] as const;

  return (
    <>
      <Text variant="labelLarge" style={{ color: colors.onSurfaceVariant }}>
        {record.yearMonth}
      </Text>
      <RecordLine
        label={first + registrations}
        value={friends(record.shareRegisterOneCount, record.registerOneAmount)}
      />
      <RecordLine
        label={first + applications}
        value={friends(record.shareAuthenticationOneCount, record.authenOneAmount)}
      />
      <RecordLine
        label={second + applications}
        value={friends(record.shareAuthenticationTwoCount, record.authenTwoAmount)}
      />
      {awards.map(([label, amount]) =>
        amount && amount > 0 ? <RecordLine key={label} label={label} value={`${amount}฿`} /> : null,
      )}
      <RecordLine
        strong
        label={strings("member_total_amount")}
        value={`${record.monthTotalAmount ?? ""}฿`}
      />
    </>
  );
}
