/*
 * Shows the fee and the sum that arrives, and takes the six-digit SMS code. It keeps no state: the
 * typed code, the countdown and the progress come from the page, and each action goes back there
 * through a callback. The code's length is not checked here but in the page's onSubmit.
 */
import { Button, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { InputItem } from "../../../components";
import { SmsCodeBox } from "../../account/login/SmsCodeField";

interface ConfirmationSheetProps {
  fee?: number;
  received?: number | string;
  captcha: string;
  onType: (captcha: string) => void;
  /** Seconds until another code may be asked for. */
  left?: number;
  /**
   * While a code is being requested its box stays visible but loses its press handler.
   */
  askingCode: boolean;
  onGetCode: () => void;
  withdrawing: boolean;
  onSubmit: () => void;
}

/** The last look at the sums, and the code that proves who withdraws. */
export function ConfirmationSheet({ fee, received, left, ...props }: ConfirmationSheetProps) {
  return (
    // What is on its way must stay what is shown.
    <View style={[styles.sheet, props.withdrawing && styles.still]}>
      <View style={styles.sums}>
        <Text variant="titleMedium">
          {strings("withdraw_fee")}:{fee}฿
        </Text>
        <Text variant="titleMedium">
          {strings("withdraw_reach_amount")}:{received}฿
        </Text>
      </View>
      <Text>{strings("login_forget_codeconfirm")}</Text>
      <View style={styles.code}>
        <InputItem
          type="number"
          maxLength={6}
          accessibilityLabel={strings("login_forget_codeconfirm")}
          value={props.captcha}
          onInput={props.onType}
          compStyle={styles.field}
          inputStyle={styles.input}
        />
        {left === undefined ? (
          <SmsCodeBox
            text={strings("login_forget_getcode")}
            onPress={props.askingCode ? undefined : props.onGetCode}
          />
        ) : (
          <SmsCodeBox text={`${left}s`} />
        )}
      </View>
      <Button mode="contained" loading={props.withdrawing} onPress={props.onSubmit}>
        {strings("public_action_confirm")}
      </Button>
    </View>
  );
}

/**
 * With pointerEvents set to none, the code field, the code box and the button stop taking touches
 * together while a withdrawal is under way.
 */
const styles = StyleSheet.create({
  sheet: { gap: 16 },
  still: { pointerEvents: "none" },
  sums: { gap: 4 },
  code: { flexDirection: "row", alignItems: "center", gap: 12 },
  field: { flex: 1 },
  input: { textAlign: "center" },
});
