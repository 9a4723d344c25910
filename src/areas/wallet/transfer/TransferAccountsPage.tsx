/*
 * Lets a member send coins to a mobile number. The account sets the terms, the rules in
 * transferRules judge the typed amount by them, and the form shows what would arrive or what is
 * wrong. Submitting checks for obstacles and opens a question; only its second answer starts the
 * write. The write first makes sure that the terms still hold, then sends, and on success empties
 * the amount and gives the form's place to the success page.
 */
import {
  addToast,
  Button,
  coinRecords,
  FormScroll,
  LoadingPage,
  QuestionDialog,
  refreshCoins,
  RequireLogin,
  StandStill,
  strings,
  useLeaveWithMember,
  useOwnPlace,
  useThisVisit,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { InputItem, useBottomInset } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { dispatchUserPointsTransfer } from "../../../store/actions/points";
import { legacyStore } from "../../../store/legacyStore";
import { useUserPointInfo, type PointIndex } from "../pointQueries";
import { judge, obstacleTo, termsOf, type Judgement, type TypedCoins } from "./transferRules";

export default function TransferAccountsPage() {
  return (
    <RequireLogin>
      <Transfer />
    </RequireLogin>
  );
}

/** Sends coins to another member, for a fee. */
function Transfer() {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { giveTo } = useOwnPlace();
  const [inputMobile, setInputMobile] = useState("");
  // The text is kept with the judgement that stood before it, since a text that is no number takes
  // over the former fault. With 1000 coins, "2500" is too much; if it becomes "2,500", the same
  // fault stays instead of vanishing.
  const [{ typed, before }, setAmount] = useState<{ typed: TypedCoins; before: Judgement }>({
    typed: "",
    before: {},
  });
  const [asks, setAsks] = useState(false);
  // Used both for watching the account and for drawing below, so the judgement the member sees and
  // the one that is compared come from the same rule.
  const judgeBy = (account: PointIndex | null) => judge(typed, termsOf(account), before);
  // What arrives is what the member agrees to.
  const { terms: account, onRetry, isSameNow } = useThisVisit(useUserPointInfo(), judgeBy);

  // The balance and the receiver are none of the next member's business.
  useLeaveWithMember();

  // The name holds the receiver and the amount, so a page opened anew recognises a transfer of the
  // same coins that is still under way. It follows the typing: on the way to 2000 the field reads
  // 200 for a moment, and a pending transfer of 200 to that number then counts as this one.
  const [transfer, transferring] = useWrite(`transfer ${inputMobile} ${typed}`, () => ({
    prepare: isSameNow,
    // The amount goes out as it was typed, a string, or as a number where the whole balance was
    // taken.
    send: () =>
      legacyStore.dispatch(
        dispatchUserPointsTransfer({ targetMobile: inputMobile, transferPoint: typed }),
      ),
    changes: refreshCoins,
    records: coinRecords,
    // Nobody comes back to a form that would send the same coins again.
    spent: () => setAmount({ typed: "", before: {} }),
    done: () => strings("order_result_title"),
    // The success page takes the place of the form, so going back from it leads to the coin page.
    next: () => giveTo("PointSuccessPage"),
  }));

  // On a page opened anew, 200 under way must not keep anybody from typing 2000.
  const [isSentHere, setSentHere] = useState(false);

  // Only undefined means that there is nothing to show yet. A null account passes, and termsOf
  // makes it a balance of 0 with the usual fee.
  if (account === undefined) return <LoadingPage onRetry={onRetry} />;
  const terms = termsOf(account);
  // Worked out on each drawing and not stored, so a new fee or balance changes the result without
  // another key press.
  const judgement = judgeBy(account);
  // Every change of the amount has to pass through here, for it files the judgement on screen as
  // the former one.
  const type = (next: TypedCoins) => setAmount({ typed: next, before: judgement });

  const submit = () => {
    // Asked separately from the judgement, which says nothing about an empty amount or a missing
    // number. "2,500" may stand there without any fault, yet it is refused here.
    const obstacle = obstacleTo(typed, inputMobile, terms);
    if (obstacle) addToast(strings(obstacle));
    else setAsks(true);
  };

  return (
    <FormScroll
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.page, { paddingBottom: 16 + bottom }]}
    >
      <StandStill while={isSentHere && transferring}>
        <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
          <View style={styles.balance}>
            <View style={styles.grow}>
              <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
                {strings("member_points_num")}
              </Text>
              <Text variant="headlineSmall">{terms.balance}</Text>
            </View>
            <Button mode="outlined" onPress={() => type(terms.balance)}>
              {strings("order_status_ALL")}
            </Button>
          </View>
          <InputItem
            type="number"
            maxLength={10}
            accessibilityLabel={strings("member_points_transfer_mobile")}
            placeholder={strings("member_points_transfer_mobile")}
            value={inputMobile}
            onInput={setInputMobile}
          />
          <InputItem
            type="number"
            maxLength={8}
            accessibilityLabel={strings("member_points_transfer_num")}
            placeholder={strings("member_points_transfer_num")}
            value={String(typed)}
            onInput={type}
          />
          {judgement.received !== undefined && (
            <View>
              <AmountLine label={strings("withdraw_fee")} amount={String(terms.fee)} />
              <AmountLine
                strong
                label={strings("withdraw_actual_go")}
                amount={String(judgement.received)}
              />
            </View>
          )}
          {judgement.fault && (
            <Text variant="bodyMedium" style={{ color: colors.error }}>
              {strings(judgement.fault)}
            </Text>
          )}
        </Surface>
      </StandStill>
      <Button mode="contained" loading={transferring} disabled={transferring} onPress={submit}>
        {strings("limit_present")}
      </Button>
      <QuestionDialog
        visible={asks}
        dismissable={false}
        title={strings("withdraw_tips")}
        text={strings("member_points_submit_message")}
        answers={[
          { text: strings("public_action_cancel") },
          {
            text: strings("withdraw_continue"),
            act: () => {
              // Set before the write starts, so the card stands still from the first moment of a
              // transfer sent from this page. It is never taken back; when a transfer fails, the
              // end of transferring is what frees the fields.
              setSentHere(true);
              void transfer();
            },
          },
        ]}
        onClose={() => setAsks(false)}
      />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  balance: { flexDirection: "row", alignItems: "center", gap: 12 },
  grow: { flex: 1 },
});
