/*
 * Draws two halves side by side, pulled up over the end of the profile. The left one shows either
 * the way to the withdrawal bills or the credit limit, depending on showWithdrawalBtn; the right
 * one names the month's bill. Whether a half can be pressed depends solely on whether it is given
 * a handler, and ways that need a member go through asMember.
 */
import { compareAmounts, navigate, Separateamount, strings } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { scalePx2dp } from "../../../components";
import type { UserInfo } from "../../../store/userRecords";
import { asMember } from "./asMember";
import { billMonthName } from "./billMonthName";
import { usePanelColor } from "./Panel";
import { profileOverlap } from "./Profile";

/** The member's credit at the left, the month's instalment bill at the right. */
export function CreditBox({ info, loggedIn }: { info: UserInfo; loggedIn: boolean }) {
  const { colors } = useTheme<MD3Theme>();
  // A missing limit counts as 0, and a negative one also reads 0. While the record is unknown a
  // blank is shown instead, which still keeps the line's height.
  const limit = info.amountLimit ?? 0;
  // A member whose record has not come is not to read that the limit is gone.
  const unknown = loggedIn && !info.currentUser;

  // usePanelColor is a hook, so its call has to stay outside the conditions below. The limit leads
  // guests to the login and has no handler for members; the bill has one only when everBillMonth
  // is set.
  return (
    <View style={[styles.box, { backgroundColor: usePanelColor() }]}>
      {info.showWithdrawalBtn ? (
        <Half
          title={strings("withbill_title")}
          text={strings("withbill_tip")}
          onPress={() => asMember(loggedIn, () => navigate("WithRepaymentPage"))}
        />
      ) : (
        <Half
          title={`${strings("credit_amount")}(฿)`}
          text={unknown ? " " : String(compareAmounts(limit, 0) > 0 ? Separateamount(limit) : 0)}
          amount
          onPress={loggedIn ? undefined : () => navigate("Login")}
        />
      )}
      <View style={[styles.rule, { backgroundColor: colors.outlineVariant }]} />
      <Half
        title={strings("bill_title")}
        text={`${strings("bill_name")}${billMonthName(info.billMonth)}`}
        onPress={
          info.everBillMonth ? () => asMember(loggedIn, () => navigate("BillList")) : undefined
        }
      />
    </View>
  );
}

interface HalfProps {
  title: string;
  text: string;
  /** Money stands out. */
  amount?: boolean;
  /**
   * Without it the half is disabled and is not announced as a button.
   */
  onPress?: () => void;
}

function Half({ title, text, amount = false, onPress }: HalfProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Pressable
      accessibilityRole={onPress ? "button" : undefined}
      disabled={!onPress}
      style={({ pressed }) => [styles.half, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Text variant="titleSmall" style={styles.text}>
        {title}
      </Text>
      {amount ? (
        <Text variant="titleLarge" style={{ color: colors.primary }}>
          {text}
        </Text>
      ) : (
        <Text variant="bodySmall" style={[styles.text, { color: colors.onSurfaceVariant }]}>
          {text}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * The negative top margin is tied to the profile's own constant, so both move together when the
 * overlap changes.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "stretch",
    marginTop: -profileOverlap,
    marginHorizontal: scalePx2dp(17),
    borderRadius: 12,
    boxShadow: "0 2px 8px rgba(54, 48, 36, 0.12)",
  },
  half: {
    flex: 1,
    minHeight: 76,
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    padding: 12,
  },
  pressed: { opacity: 0.6 },
  rule: { width: StyleSheet.hairlineWidth, marginVertical: 16 },
  text: { textAlign: "center" },
});
