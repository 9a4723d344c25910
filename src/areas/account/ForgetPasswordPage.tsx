/*
 * Resets a forgotten password in two steps on one route. The person asks for an SMS code and has
 * it checked, which sets verified and swaps the form for the password fields. Number and code id
 * stay in this component's state, because the reset sends them again. Afterwards the tabs open if
 * the reset has also logged the member in; otherwise the login page does.
 */
import {
  addToast,
  isTokenStored,
  ownText,
  StandStill,
  strings,
  timesLoggedIn,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useState } from "react";

import {
  forgotPassword,
  forgotPasswordValidCode,
  sendForgetPasswordCode,
} from "./forgottenPassword";
import { afterLoginSuccessClearCache } from "./memberCaches";
import { AccountPage } from "./login/AccountPage";
import { Field } from "./login/Field";
import { openTabs, repeatLogin } from "./login/returnFromLogin";
import { SmsCodeBox, SmsCodeField } from "./login/SmsCodeField";
import { SubmitButton } from "./login/SubmitButton";
import { useCountdown } from "./login/useCountdown";

/**
 * Goes by length alone: "08111111" has 8 characters and fails, "0811111111" has 10 and passes.
 */
const isMobile = (text: string) => text.length === 9 || text.length === 10;

/** Proves the number by SMS first, then takes a new password. */
export default function ForgetPassword() {
  const [mobile, setMobile] = useState("");
  const [captcha, setCaptcha] = useState("");
  // Undefined until a code has been sent. The check and the reset both pass it on, so they refer
  // to the same SMS.
  const [phoneCaptchaId, setPhoneCaptchaId] = useState<string>();
  const [newPassword, setNewPassword] = useState("");
  const [confirmPassword, setConfirmPassword] = useState("");
  const [verified, setVerified] = useState(false);
  // While left is undefined no countdown runs and the button for a code shows; otherwise it holds
  // the seconds still to wait.
  const [left, startCountdown] = useCountdown(0);
  const stillOpen = useStillOpen();

  const [getCode, codeBusy] = useOnePress(async () => {
    const { code, payload } = await sendForgetPasswordCode({ mobile });
    // After a refusal no countdown starts, so the person can ask again at once.
    if (code !== 0) return;
    setPhoneCaptchaId(payload?.phoneCaptchaId);
    startCountdown();
  });

  const [checkCode, checkBusy] = useOnePress(async () => {
    const { code } = await forgotPasswordValidCode({ mobile, captcha, phoneCaptchaId });
    if (code === 0) setVerified(true);
  });

  const [reset, resetBusy] = useOnePress(async () => {
    const form = { mobile, phoneCaptchaId, confirmPassword, newPassword };
    // Taken before the request for comparison. If it was 2 and is still 2 afterwards, the reset
    // brought no login, even if an older token is still stored.
    const logins = timesLoggedIn();
    const { code } = await forgotPassword(form);
    if (code !== 0) return;
    // Some servers take the new password, and leave the login to the member.
    if (timesLoggedIn() === logins) return repeatLogin(stillOpen(), ownText("passwordHolds"));
    // A login was counted but no token is stored, so the member has to log in again.
    if (!isTokenStored()) return repeatLogin(stillOpen());
    // Awaited before the tabs open, so that they do not start from what was cached before this
    // login.
    await afterLoginSuccessClearCache();
    // The person may have left during the requests and is then not pulled away to the tabs.
    if (stillOpen()) openTabs();
  });

  // Reports one mistake at a time, the number before the code, and asks the server only when both
  // have the right length.
  const next = () => {
    if (!isMobile(mobile)) addToast(strings("login_forget_mobileerror"));
    else if (captcha.length !== 6) addToast(strings("login_forget_codeerror"));
    else void checkCode();
  };

  // Emptiness is checked first, since two empty fields would count as equal.
  const finish = () => {
    if (!newPassword) addToast(strings("login_forget_passempty"));
    else if (newPassword !== confirmPassword) addToast(strings("login_forget_passerror"));
    else void reset();
  };

  // Nothing sets verified back, so this form stays until the page closes, and a failed reset keeps
  // both entries.
  if (verified) {
    return (
      <AccountPage top={24} logo busy={resetBusy}>
        <Field
          required
          label={strings("login_forget_setpass")}
          icon="lock-outline"
          password
          placeholder={strings("login_forget_pass")}
          value={newPassword}
          onInput={setNewPassword}
        />
        <Field
          required
          label={strings("login_forget_confirmpass")}
          icon="lock-check-outline"
          password
          placeholder={strings("login_forget_passconfirm")}
          value={confirmPassword}
          onInput={setConfirmPassword}
        />
        <SubmitButton text={strings("login_forget_over")} onClick={finish} />
      </AccountPage>
    );
  }
  return (
    <AccountPage top={24} logo busy={codeBusy || checkBusy}>
      {/* The code proves this number alone, and the next step no longer shows it. */}
      <StandStill while={codeBusy || checkBusy}>
        <Field
          required
          label={strings("login_forget_mobile")}
          icon="cellphone"
          type="number"
          maxLength={10}
          placeholder={strings("login_forget_mobileconfirm")}
          value={mobile}
          onInput={setMobile}
        />
      </StandStill>
      <SmsCodeField
        required
        label={strings("login_forget_code")}
        placeholder={strings("login_forget_codeconfirm")}
        value={captcha}
        onInput={setCaptcha}
      >
        {left === undefined ? (
          <SmsCodeBox
            text={strings("login_forget_getcode")}
            onPress={() => {
              // A number of the wrong length is passed over in silence here; the button for the
              // next step names the mistake.
              if (isMobile(mobile)) void getCode();
            }}
          />
        ) : (
          <SmsCodeBox text={strings("login_forget_tip", { count: left })} />
        )}
      </SmsCodeField>
      <SubmitButton text={strings("login_forget_next")} onClick={next} />
    </AccountPage>
  );
}
