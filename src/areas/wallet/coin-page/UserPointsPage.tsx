/*
 * Shows the member's coin account behind a login gate: the balance, a notice if there is one, the
 * buttons to withdraw and recharge, and rows about the use of coins. ActivePoints reads the
 * account query and has recordOf turn the reply into a record with a plain number as its balance.
 * ButtonGroup takes its conditions from that record and from the current login. The transfer row
 * hands its navigation to TransferButton, which asks its own questions first.
 */
import {
  Button,
  compareAmounts,
  FloatServiceButtons,
  LoadingPage,
  message,
  navigate,
  RequireLogin,
  showWithdraw,
  useCurrentUserLogin,
  useRetry,
  useServiceRoom,
} from "lib-native";
import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useUserPointInfo, type PointIndex } from "../pointQueries";
import { TransferButton } from "./TransferButton";

/**
 * ActivePoints starts its queries as soon as it is drawn, which is why it stands inside the gate
 * and not beside it.
 */
export default function UserPointsPage() {
  return (
    <RequireLogin>
      <ActivePoints />
    </RequireLogin>
  );
}

/**
 * The same account with the nested balance flattened: here userPoint is a number and always
 * present, while in PointIndex it is an object that may be missing or null.
 */
interface CoinRecord extends Omit<PointIndex, "userPoint"> {
  userPoint: number;
}

/**
 * The default covers undefined only. A null account would fail while it is taken apart, so the
 * caller has to turn null into undefined first.
 */
function recordOf({ userPoint, ...rest }: PointIndex = {}): CoinRecord {
  const balance = userPoint?.pointBalance;
  // Only a balance above 0 is shown as it is: 250 stays 250, while -50 becomes 0. The exclamation
  // mark relies on compareAmounts not placing a missing balance above 0.
  return { ...rest, userPoint: compareAmounts(balance, 0) > 0 ? balance! : 0 };
}

/**
 * Shared by the button beside the balance and by the two rows that lead on, so all three open the
 * same help page.
 */
const openRules = () => navigate("Help", { id: "652" });

/** The member's coins: how many there are, where they come from and what they are good for. */
function ActivePoints() {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useServiceRoom();
  const account = useUserPointInfo();
  const onRetry = useRetry(account);
  // This is the whole envelope, not the account within it. The two are told apart below: no
  // envelope means loading, while an envelope with a null payload still draws the page, with 0
  // coins.
  const { data } = account;

  if (!data) return <LoadingPage onRetry={onRetry} />;
  const record = recordOf(data.payload ?? undefined);
  const { userPoint, overdueMessage } = record;

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView contentContainerStyle={{ paddingBottom }}>
        <View style={[styles.head, { backgroundColor: colors.primary }]}>
          <View style={styles.balance}>
            <Text variant="headlineLarge" style={[styles.bold, { color: colors.onPrimary }]}>
              {userPoint} Velko
            </Text>
            <Button compact textColor={colors.onPrimary} onPress={openRules}>
              ({message("L+wAXH")})
            </Button>
          </View>
          {!!overdueMessage && (
            <Text
              variant="bodySmall"
              style={[styles.overdue, { color: colors.error, backgroundColor: colors.surface }]}
            >
              {overdueMessage}
            </Text>
          )}
          <ButtonGroup record={record} />
        </View>
        <Row label={message("5aSuM0")} text={message("NKeO2h")} onPress={openRules} />
        <Divider />
        <Row label={message("0nfOmX")} text={message("70Y31p")} onPress={openRules} />
        <Divider />
        <Row label={message("p/0JVu")} text={message("ET54U3")}>
          <TransferButton toTransfer={() => navigate("TransferAccountsPage")} />
        </Row>
      </ScrollView>
      <FloatServiceButtons />
    </View>
  );
}

/**
 * Withdrawing is offered only if the login allows it and authedUser is exactly true, so a missing
 * flag hides the button. The recharge button is always there and, having a flex of 1, fills the
 * row when it stands alone.
 */
function ButtonGroup({ record: { authedUser, hasNoPaymentBill } }: { record: CoinRecord }) {
  const { colors } = useTheme<MD3Theme>();
  // Undefined until the login query has an answer, so showWithdraw must be able to take that.
  const user = useCurrentUserLogin().data?.payload;

  return (
    <View style={styles.buttons}>
      {showWithdraw(user) && authedUser === true && (
        <Button
          mode="outlined"
          textColor={colors.onPrimary}
          style={[styles.half, { borderColor: colors.onPrimary }]}
          onPress={() =>
            navigate(hasNoPaymentBill === true ? "WithRepaymentPage" : "WithWithdrewPage")
          }
        >
          {message("ibJS0+")}
        </Button>
      )}
      <Button
        mode="contained"
        buttonColor={colors.primaryContainer}
        textColor={colors.onPrimaryContainer}
        style={styles.half}
        onPress={() => navigate("VelkoRecharge", { position: "velko" })}
      >
        {message("AB20J7")}
      </Button>
    </View>
  );
}

interface RowProps {
  label: string;
  text: string;
  /**
   * Decides what the row is: with it the whole row can be pressed, without it the row is a plain
   * view.
   */
  onPress?: () => void;
  /** Stands at the end, in the place of the arrow of a row that leads on. */
  children?: ReactNode;
}

/**
 * The arrow appears only where children are null or undefined, so a row with a button of its own
 * has no arrow beside it.
 */
function Row({ label, text, onPress, children }: RowProps) {
  const { colors } = useTheme<MD3Theme>();
  const content = (
    <>
      <Text variant="bodyMedium" style={styles.text}>
        <Text variant="titleSmall">{label}: </Text>
        {text}
      </Text>
      {children ?? <Text style={{ color: colors.primary }}>{">>"}</Text>}
    </>
  );

  // A button inside a row that does nothing would count as switched off with it.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  // The role is named because a Pressable does not present itself to screen readers as a button.
  return (
    <Pressable accessibilityRole="button" style={styles.row} onPress={onPress}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { gap: 12, padding: 20 },
  balance: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 4 },
  bold: { fontWeight: "700" },
  overdue: {
    alignSelf: "flex-start",
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: "hidden",
  },
  buttons: { flexDirection: "row", gap: 12 },
  half: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  text: { flex: 1 },
});
