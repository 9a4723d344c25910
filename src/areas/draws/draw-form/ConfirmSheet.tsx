/*
 * Lists the fee, the card lines that apply and the arriving amount of a draw, and takes the SMS
 * code that confirms it. It keeps no state: code, countdown and draw belong to the parent, and
 * each input or tap goes back to it through a callback. While drawing is true, StandStill wraps
 * the contents with its flag set and the confirm button shows that it is loading.
 */
import { Button, StandStill, strings } from "lib-native";
import { StyleSheet, View } from "react-native";

import { AmountLine } from "../../../components/AmountLine";
import type { WithdrawalPageInfo } from "../../../store/withdrawRecords";
import { SmsCodeBox, SmsCodeField } from "../../account/login/SmsCodeField";
import type { quoteOf } from "./drawSums";

interface ConfirmSheetProps {
  terms: WithdrawalPageInfo;
  quote: ReturnType<typeof quoteOf>;
  /**
   * When true, both the price of the card and its discount are listed. When false, the discount
   * still shows if the terms already hold a card.
   */
  buyCard: boolean;
  captcha: string;
  onCaptcha: (captcha: string) => void;
  /** The seconds before another code may be asked for. */
  codeNum?: number;
  /**
   * Can be pressed only while codeNum is undefined. During the countdown, a 0 included, the box
   * shows the seconds and has no press handler.
   */
  onSendCode: () => void;
  drawing: boolean;
  onConfirm: () => void;
}

/** What is drawn and what it costs, once more, and the code that confirms it. */
export function ConfirmSheet(props: ConfirmSheetProps) {
  const { terms, quote, buyCard, captcha, onCaptcha, codeNum, onSendCode, drawing } = props;

  return (
    <StandStill while={drawing} style={styles.sheet}>
      <View style={styles.lines}>
        <AmountLine label={strings("withdraw_fee")} amount={`฿${quote.fee}`} />
        {buyCard && (
          <AmountLine
            label={strings("withdraw_withdrawPageCardDeduction")}
            amount={`฿${terms.cardBuyAmount}`}
          />
        )}
        {(buyCard || !!terms.withdrawalCard) && (
          <AmountLine
            label={strings("withdraw_withdrawPageOrderDiscount")}
            amount={`฿${terms.cardAmount}`}
          />
        )}
        <AmountLine strong label={strings("withdraw_reach_amount")} amount={`฿${quote.received}`} />
      </View>
      <SmsCodeField
        label={strings("login_forget_codeconfirm")}
        placeholder="000000"
        value={captcha}
        onInput={onCaptcha}
      >
        {codeNum === undefined ? (
          <SmsCodeBox text={strings("login_forget_getcode")} onPress={onSendCode} />
        ) : (
          <SmsCodeBox text={`${codeNum}s`} />
        )}
      </SmsCodeField>
      <Button mode="contained" loading={drawing} onPress={props.onConfirm}>
        {strings("public_action_confirm")}
      </Button>
    </StandStill>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 20 },
  lines: { gap: 4 },
});
