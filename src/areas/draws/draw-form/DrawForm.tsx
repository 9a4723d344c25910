import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  compareAmounts,
  FloatServiceButtons,
  FormScroll,
  message as textOf,
  navigate,
  refreshAll,
  Separateamount,
  strings,
  tellWhenLost,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Icon, Text, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { InputItem, Popup, useBottomInset } from "../../../components";
import { dispatchgetGetwithdrawal, dispatchgetSendMessgae } from "../../../store/actions/withdraw";
import type { WithdrawalPageInfo } from "../../../store/withdrawRecords";
import { useCountdown } from "../../account/login/useCountdown";
import { Card } from "../../orders/settle/Card";
import { refreshDraws } from "../refreshDraws";
import { ConfirmSheet } from "./ConfirmSheet";
import { amountOf, boundOf, mayBeTyped, mostOf, quoteOf, type Period } from "./drawSums";
import { FeeLines } from "./FeeLines";
import { PeriodChoice } from "./PeriodChoice";

const bound = connect(null, { dispatchgetSendMessgae, dispatchgetGetwithdrawal });

interface DrawFormProps extends ConnectedProps<typeof bound> {
  bankCardId: number;
  terms: WithdrawalPageInfo;
}

/** How much to draw, for how long, and what arrives; then the code that confirms it. */
export const DrawForm = bound(function DrawForm({ bankCardId, terms, ...props }: DrawFormProps) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const navigation = useNavigation();
  const isOpen = useStillOpen();
  const [inputValue, setInputValue] = useState("");
  /** What the lines below the field are about: the last text that was an amount. */
  const [computed, setComputed] = useState<string>();
  const [period, setPeriod] = useState<Period>("7");
  const [buyCard, setBuyCard] = useState(!terms.withdrawalCard);
  const [visible, setVisible] = useState(false);
  const [captcha, setCaptcha] = useState("");
  const [phoneCaptchaId, setPhoneCaptchaId] = useState("");
  const [codeNum, startCountdown] = useCountdown(1);

  const most = mostOf(terms);
  const quote = quoteOf(terms, { amount: computed ?? "0", period, buyCard });

  const compute = (text: string) => setComputed((former) => amountOf(text) ?? former);
  const type = (text: string) => {
    if (!mayBeTyped(text)) return;
    setInputValue(text);
    compute(text);
  };
  const choosePeriod = (next: Period) => {
    setPeriod(next);
    compute(inputValue);
  };

  const submit = () => {
    const amount = amountOf(inputValue);
    if (amount === undefined || boundOf(terms, amount) !== "within") {
      addToast(strings("withdraw_amount_tip"));
    } else if (terms.errorMessage) addToast(terms.errorMessage);
    // A last tap may still land here while the next screen is on its way.
    else if (navigation.isFocused()) setVisible(true);
  };

  const [sendCode] = useOnePress(async () => {
    const { code, payload } = await props.dispatchgetSendMessgae();
    if (code !== 0) return;
    setPhoneCaptchaId(payload?.phoneCaptchaId ?? "");
    startCountdown();
  });

  const [draw, drawing] = useOnePress(async () => {
    const { code, payload, message } = await tellWhenLost(
      props.dispatchgetGetwithdrawal({
        captcha,
        amount: inputValue,
        bankCardId,
        phoneCaptchaId,
        repaymentPeriod: period,
        innerCard: buyCard,
        newCard: "newCard",
        rejectSource: "newApp",
      }),
      refreshDraws,
      strings("withdraw_apply_title"),
    );
    if (code !== 0) {
      if (message) addToast(message);
      return;
    }
    // The form stays beneath the next page: coming back, nobody is one tap away from a second draw.
    setVisible(false);
    setCaptcha("");
    setPhoneCaptchaId("");
    if (isOpen()) {
      navigate("WithSuccessPage", { showShare: "showShare", recordId: payload ?? undefined });
    } else {
      // Whoever did not wait must know, or they draw again.
      addToast(textOf("3BiRXc"));
    }
    await refreshAll(refreshDraws());
  });

  const confirm = () => {
    if (captcha.length !== 6) addToast(strings("login_forget_codeconfirm"));
    else if (navigation.isFocused()) void draw();
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <FormScroll contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <Card>
          <View style={styles.row}>
            <Icon source="cash-multiple" size={28} color={colors.primary} />
            <View style={styles.grow}>
              <Text variant="titleMedium">{strings("credit_withdraw")}</Text>
              <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
                {strings("withdraw_allow_amount", { amount: Separateamount(most) })}
              </Text>
            </View>
            <Button
              mode="contained-tonal"
              contentStyle={styles.all}
              onPress={() => type(String(most))}
            >
              {strings("order_status_ALL")}
            </Button>
          </View>
          <PeriodChoice
            period={period}
            hasLonger={compareAmounts(terms.borrowingRate15, 0) > 0}
            onChoose={choosePeriod}
          />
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
        <Button mode="contained" contentStyle={styles.button} onPress={submit}>
          {strings("withdraw_submit")}
        </Button>
      </FormScroll>
      <FloatServiceButtons />
      {/* What is on its way must stay what is shown; the phone's back button then leaves the page. */}
      <Popup visible={visible} onClose={drawing ? undefined : () => setVisible(false)}>
        <ConfirmSheet
          terms={terms}
          quote={quote}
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
});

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
  all: { height: 44 },
  amount: { fontSize: 28, fontWeight: "700" },
  note: { paddingLeft: 4 },
  // The floating buttons must not cover which account the money goes to.
  besideFloats: { paddingRight: 40 },
  button: { height: 48 },
});
