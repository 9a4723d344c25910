/*
 * Takes an amount, a period and the choice of a member card, shows what they cost, and sends the
 * draw once an SMS code has been typed. Typing sets inputValue and computed, and the quote is
 * worked out from computed on each render. Submitting asks for the terms anew, checks the amount
 * against them and opens the sheet with that answer kept in asked. Confirming there sends the draw
 * through useWrite, whose callbacks then reload the terms, empty the sheet and lead on to the next
 * page.
 */
import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  Button,
  compareAmounts,
  FloatServiceButtons,
  FormScroll,
  message as textOf,
  navigate,
  roundAmount,
  Separateamount,
  StandStill,
  strings,
  useBackOrNewDay,
  useOnePress,
  useOpenQuestion,
  useWrite,
  type Records,
  type PressTerms,
  useServiceRoom,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { InputItem, Popup } from "../../../components";
import { dispatchgetGetwithdrawal, dispatchgetSendMessgae } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { WithdrawalPageInfo } from "../../../store/withdrawRecords";
import { useCountdown } from "../../account/login/useCountdown";
import { Card } from "../../orders/settle/Card";
import { accountOf } from "../accountOf";
import { refreshDraws } from "../refreshDraws";
import { ConfirmSheet } from "./ConfirmSheet";
import { amountOf, boundOf, feesOf, mayBeTyped, mostOf, quoteOf, type Period } from "./drawSums";
import { FeeLines } from "./FeeLines";
import { PeriodChoice } from "./PeriodChoice";

/** Tells whether a draw has been applied for; the page asks at each visit. */
const drawRecords: Records = {
  // A function, so that the text is looked up when the title is needed and not when the module
  // loads.
  title: () => strings("withdraw_apply_title"),
  forget: () => undefined,
};

interface DrawFormProps extends PressTerms<WithdrawalPageInfo> {
  bankCardId: number;
  terms: WithdrawalPageInfo;
  reload: () => Promise<unknown>;
}

/** How much to draw, for how long, and what arrives; then the code that confirms it. */
export function DrawForm({ bankCardId, terms, reload, ...due }: DrawFormProps) {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useServiceRoom();
  const navigation = useNavigation();
  // The text exactly as typed, which may be unfinished, such as a lone point. This is what the
  // draw sends.
  const [inputValue, setInputValue] = useState("");
  /** What the lines below the field are about: the last text that was an amount. */
  const [computed, setComputed] = useState<string>();
  // The longer period is offered only if its rate is above zero.
  const hasLonger = compareAmounts(terms.borrowingRate15, 0) > 0;
  const [chosenPeriod, setPeriod] = useState<Period>("7");
  // If reloaded terms no longer offer 15 days, a chosen "15" counts as "7" here. The state is left
  // alone, so the choice comes back if the offer does.
  const period = hasLonger ? chosenPeriod : "7";
  // Starts ticked for a member without a card. useState reads this at the first render only, which
  // is why later terms need the check below.
  const [buyCard, setBuyCard] = useState(!terms.withdrawalCard);
  // Who has a card by now buys none; once that has ended, nothing is bought unasked.
  if (buyCard && terms.withdrawalCard) setBuyCard(false);
  const [visible, setVisible] = useState(false);
  /** What the sheet was opened with. */
  const [asked, setAsked] = useState<WithdrawalPageInfo>();
  /** What the sheet covers: the account as it was then. */
  const [account, setAccount] = useState<unknown>();
  const [captcha, setCaptcha] = useState("");
  // Taken from the answer to the SMS request and sent along with the typed code.
  const [phoneCaptchaId, setPhoneCaptchaId] = useState("");
  const [codeNum, startCountdown] = useCountdown(1);

  const most = mostOf(terms);
  // Before anything has been computed the quote stands at "0", and the fee lines below the field
  // stay hidden.
  const choice = { amount: computed ?? "0", period, buyCard };
  const quote = quoteOf(terms, choice);

  // A text that amountOf rejects, such as a lone point, leaves the former amount in place. An
  // emptied field counts as "0" instead, so with a minimum of 500 it brings up the message about
  // the lower bound.
  const compute = (text: string) => setComputed((former) => amountOf(text) ?? former);
  // A rejected text changes nothing: after "1.23" a third decimal leaves inputValue at "1.23". The
  // button that fills in the most that can be drawn passes through here as well.
  const type = (text: string) => {
    if (!mayBeTyped(text)) return;
    setInputValue(text);
    compute(text);
  };
  // Computing here makes the fee lines appear even if nothing has been typed yet: the empty field
  // then counts as "0".
  const choosePeriod = (next: Period) => {
    setPeriod(next);
    compute(inputValue);
  };

  // The amount is checked first, and the errorMessage of the terms counts only once the amount
  // lies within the bounds. It takes the terms as an argument because submit runs it on the ones
  // at hand and again on the fresh ones.
  const obstacleIn = (now: WithdrawalPageInfo) => {
    const amount = amountOf(inputValue);
    return amount === undefined || boundOf(now, amount) !== "within"
      ? strings("withdraw_amount_tip")
      : now.errorMessage;
  };
  // An obstacle that is already known saves the request. Otherwise the sheet opens only if fresh
  // terms come back and allow the amount, too: if the minimum has risen from 500 to 1000
  // meanwhile, a typed 600 ends in a toast.
  const submit = async () => {
    const known = obstacleIn(terms);
    const now = known ? undefined : await due.askNow();
    const obstacle = known || (now && obstacleIn(now));
    if (obstacle) addToast(obstacle);
    // A last tap may still land here while the next screen is on its way.
    if (obstacle || !now || !navigation.isFocused()) return;
    // The sheet quotes from these fresh terms and not from the terms prop, and later terms are
    // held against them.
    setAsked(now);
    setAccount(accountOf(now.withdrawBankCard));
    setVisible(true);
  };

  // Only an answer with code 0 starts the countdown. After any other the box stays ready for
  // another press.
  const [sendCode] = useOnePress(async () => {
    const { code, payload } = await legacyStore.dispatch(dispatchgetSendMessgae());
    if (code !== 0) return;
    setPhoneCaptchaId(payload?.phoneCaptchaId ?? "");
    startCountdown();
  });

  // With 500 typed and bank card 12 this reads "draw 500 to 12".
  const wanted = `draw ${roundAmount(computed)} to ${bankCardId}`;
  const [draw, drawing] = useWrite(wanted, () => ({
    prepare: due.isSameNow,
    // Sends the text of the field itself. For a text that is an amount, compute has set computed
    // to the same string, so the amount sent is the one the sheet was quoted for.
    send: () =>
      legacyStore.dispatch(
        dispatchgetGetwithdrawal({
          captcha,
          amount: inputValue,
          bankCardId,
          phoneCaptchaId,
          repaymentPeriod: period,
          innerCard: buyCard,
          newCard: "newCard",
          rejectSource: "newApp",
        }),
      ),
    changes: () => {
      // What a draw changes itself, such as the card that came with it, is no reason to close the sheet.
      setAsked(undefined);
      // With asked cleared, the fee question below gets undefined and the sheet falls back on the
      // terms prop, so the terms that reload brings are not held against the old ones.
      return Promise.all([refreshDraws(), reload()]);
    },
    records: drawRecords,
    // The form stays beneath the next page: coming back, nobody is one tap away from a second draw.
    spent: () => {
      // An empty captcha fails the length check in confirm, so another draw cannot go out before a
      // code has been typed again.
      setVisible(false);
      setCaptcha("");
      setPhoneCaptchaId("");
    },
    done: () => textOf("3BiRXc"),
    // The payload of the answer serves as the record's id, with null turned into undefined.
    next: ({ payload }) =>
      navigate("WithSuccessPage", { showShare: "showShare", recordId: payload ?? undefined }),
  }));
  useBackOrNewDay(reload, drawing);
  const close = () => setVisible(false);
  // The first argument is what the sheet was opened with, and undefined while it is closed or once
  // asked has been cleared. The second is what the terms say now.
  useOpenQuestion(visible && asked ? feesOf(asked) : undefined, feesOf(terms), close);
  // The account is kept apart from asked, so it is still handed over after a draw has cleared the
  // fees.
  useOpenQuestion(
    visible ? account : undefined,
    accountOf(terms.withdrawBankCard),
    close,
    "receiverChanged",
  );

  // Only the length of the code is checked here; whether it is the right one shows in the answer
  // to the draw. The focus check keeps a late tap from starting a draw while another page is in
  // front.
  const confirm = () => {
    if (captcha.length !== 6) addToast(strings("login_forget_codeconfirm"));
    else if (navigation.isFocused()) void draw();
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <FormScroll contentContainerStyle={[styles.content, { paddingBottom }]}>
        {/* The sheet speaks of what was there when it was asked for. */}
        <StandStill while={due.asking}>
          <Card>
            <View style={styles.row}>
              <Icon source="cash-multiple" size={28} color={colors.primary} />
              <View style={styles.grow}>
                <Text variant="titleMedium">{strings("credit_withdraw")}</Text>
                <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
                  {strings("withdraw_allow_amount", { amount: Separateamount(most) })}
                </Text>
              </View>
              <Button mode="contained-tonal" onPress={() => type(String(most))}>
                {strings("order_status_ALL")}
              </Button>
            </View>
            <PeriodChoice period={period} hasLonger={hasLonger} onChoose={choosePeriod} />
            <View style={styles.row}>
              <Text variant="headlineSmall">฿</Text>
              <InputItem
                type="number"
                maxLength={10}
                accessibilityLabel={strings("credit_withdraw")}
                placeholder={String(terms.minimumBorrowingAmount ?? "")}
                value={inputValue}
                onInput={type}
                compStyle={styles.grow}
                inputStyle={[styles.amount, { color: colors.primary }]}
              />
            </View>
            {computed !== undefined && (
              <FeeLines
                terms={terms}
                bound={boundOf(terms, computed)}
                quote={quote}
                buyCard={buyCard}
                onToggle={() => setBuyCard(!buyCard)}
              />
            )}
          </Card>
        </StandStill>

        <Card>
          <View style={[styles.line, styles.besideFloats]}>
            <Text variant="bodyMedium" style={styles.shrink}>
              {strings("withdraw_pay_reach").trimEnd()}
            </Text>
            <Text variant="titleSmall">
              {period === "15" ? terms.estimatedRepaymentDate15 : terms.estimatedRepaymentDate}
            </Text>
          </View>
          <Text variant="bodySmall" style={[styles.besideFloats, { color: colors.error }]}>
            {`* ${strings("plan_data_info", { days: period })}`}
          </Text>
        </Card>

        <Card>
          <View style={[styles.row, styles.besideFloats]}>
            <Icon source="bank-outline" size={24} color={colors.primary} />
            <View style={styles.grow}>
              <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
                {strings("withdraw_bank_reach")}
              </Text>
              <View style={styles.line}>
                <Text variant="titleSmall">{terms.withdrawBankCard?.bankName}</Text>
                <Text variant="titleSmall">{terms.withdrawBankCard?.bankNo}</Text>
              </View>
            </View>
          </View>
        </Card>

        <Text
          variant="bodySmall"
          style={[styles.note, styles.besideFloats, { color: colors.onSurfaceVariant }]}
        >
          {strings("withdraw_note")}
        </Text>
        <Button
          mode="contained"
          // Nobody is to get a code for a draw that is on its way already.
          loading={due.asking || drawing}
          onPress={drawing ? undefined : () => void submit()}
        >
          {strings("withdraw_submit")}
        </Button>
      </FormScroll>
      <FloatServiceButtons />
      {/* What is on its way must stay what is shown; the phone's back button then leaves the page. */}
      <Popup visible={visible} onClose={drawing ? undefined : close}>
        <ConfirmSheet
          terms={asked ?? terms}
          quote={quoteOf(asked ?? terms, choice)}
          buyCard={buyCard}
          captcha={captcha}
          onCaptcha={setCaptcha}
          codeNum={codeNum}
          onSendCode={() => void sendCode()}
          drawing={drawing}
          onConfirm={confirm}
        />
      </Popup>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  content: { padding: 12, gap: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: 12,
    rowGap: 4,
  },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
  amount: { fontSize: 28, fontWeight: "700" },
  note: { paddingLeft: 4 },
  // The floating buttons must not cover which account the money goes to.
  besideFloats: { paddingRight: 40 },
});
