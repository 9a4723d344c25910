/*
 * Lists the prizes won, each with a button that leads to the page where it is used or opens a
 * dialog with instructions. With no records, the screen shows a spinner, a retry or an empty text
 * instead. A press passes the record's prizeContent to goToPrize, which either navigates or sets
 * the text that opens the dialog.
 */
import {
  Button,
  message,
  navigate,
  openTab,
  QuestionDialog,
  recordsOf,
  Spinner,
  TryAgain,
  useCurrentUserLogin,
  useRetry,
  type CurrentUser,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";
import { useLotteryList, type LotteryRecord } from "./lottery";

const screenshot = "แคปหน้าจอและติดต่อฝ่ายบริการลูกค้าเพื่อรับรางวัล";
const fullRefund = "ถอนแล้วคืนครบ รับคืนเต็มจำนวน";

/** Leads to where a prize is used, or says how to get it. */
function goToPrize(
  prize: string | undefined,
  user: CurrentUser | undefined,
  tell: (text: string) => void,
) {
  // Matches the exact strings in prizeContent. Several prizes share a target, as the three
  // FreeCoupon values all open "RewardPage". A missing or unlisted value matches no case, so the
  // press does nothing; a new prize needs a case here.
  switch (prize) {
    case "HalfYearCard":
    case "MonthCard":
      return navigate("CardListPage");
    case "FreeCoupon10":
    case "FreeCoupon20":
    case "FreeCoupon50":
      return navigate("RewardPage");
    case "500Velko":
    case "1000Velko":
    case "5000Velko":
      return navigate("UserPointsPage");
    case "CreditLimit3000":
      return openTab("Lumora", user);
    case "WebSeriesCoupon":
      return navigate("WebSeriesCoupon");
    case "50BahtCashPrize":
      return navigate("CashcollectionPage");
    case "WithdrawbillPercent50":
    case "FreeSinglePrize":
      return tell(screenshot);
    case "FullRefundWithdrawal":
      return tell(fullRefund);
  }
}

/** What the member has won in the daily draw. */
export default function LotteryRecordListScreen() {
  const bottom = useBottomInset();
  const user = useCurrentUserLogin().data?.payload;
  const list = useLotteryList();
  const { data, isLoading, refetch } = list;
  // A reply can arrive and still carry a code, and that counts as refused. Without this check it
  // would look like an empty list.
  const isRefused = !!data?.code;
  // The retry from the hook goes first. Only when it gives none does a refused reply get one that
  // fetches again.
  const onRetry = useRetry(list) ?? (isRefused ? () => void refetch() : undefined);
  // The text is also the switch of the dialog: a string opens it, and undefined closes it.
  const [told, tell] = useState<string>();
  const records = recordsOf<LotteryRecord>(data?.payload);

  // At most one of the three shows: a retry hides both others, and the empty text also waits until
  // loading is over. Records that are already there skip this branch, so they stay on screen while
  // the list is fetched again, even if that is refused.
  if (records.length === 0) {
    return (
      <View style={styles.empty}>
        {/* Somebody may look here whether a paid draw has arrived: only the server says that it has not. */}
        {isLoading && !onRetry && <Spinner />}
        {onRetry && <TryAgain onPress={onRetry} />}
        {!isLoading && !onRetry && <Text variant="bodyLarge">{message("bF4W9Q")}</Text>}
      </View>
    );
  }
  return (
    <>
      <ScrollView contentContainerStyle={{ paddingBottom: 16 + bottom }}>
        {records.map((record) => (
          <Row
            key={record.id}
            record={record}
            onCheck={() => goToPrize(record.prizeContent, user, tell)}
          />
        ))}
      </ScrollView>
      <QuestionDialog
        visible={!!told}
        answers={[{ text: message("7HDCCc") }]}
        onClose={() => tell(undefined)}
      >
        <Text variant="bodyLarge">{told}</Text>
      </QuestionDialog>
    </>
  );
}

/**
 * Knows nothing of where prizes lead; the screen binds the record to onCheck.
 */
function Row({ record, onCheck }: { record: LotteryRecord; onCheck: () => void }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <View style={styles.row}>
        <View style={styles.about}>
          <Text variant="titleMedium">{record.prizeThaiName}</Text>
          <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
            {message("euGdUH")}: {record.winningTimeTh}
          </Text>
        </View>
        <Button mode="contained" onPress={onCheck}>
          {message("TgELk1")}
        </Button>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  empty: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 12, padding: 24 },
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  about: { flex: 1, gap: 2 },
});
