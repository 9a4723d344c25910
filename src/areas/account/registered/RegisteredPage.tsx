/*
 * Registers a new member by mobile number, password and SMS code. The code comes first: getCode
 * starts askForCode, which asks what the number may do and then either sends the code or opens
 * RegisteredDialog. Sending stores phoneCaptchaId, without which registrationFault stops the form.
 * Once submit finds no fault, register sends everything, refreshes the member's caches and leaves
 * the page. The mode chosen while asking for the code is kept in state and goes out with the form.
 */
import {
  addToast,
  BUSINESS_LUMORA,
  Button,
  deviceInfoProxy,
  fbLogRegistration,
  isTokenStored,
  message,
  navigate,
  showWithdraw,
  StandStill,
  strings,
  useCurrentUserLogin,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useState } from "react";

import { refreshNewMember } from "../memberCaches";
import { AccountPage } from "../login/AccountPage";
import { AccountsWarning } from "../login/AccountsWarning";
import { Field } from "../login/Field";
import {
  dispatchCheckMemberRegister,
  dispatchSendNewRegisterCode,
  publicSubmit,
  type RegisterMode,
} from "../../../store/actions/login";
import { legacyStore } from "../../../store/legacyStore";
import { repeatLogin, returnFromLogin } from "../login/returnFromLogin";
import { SmsCodeBox, SmsCodeField } from "../login/SmsCodeField";
import { SubmitButton } from "../login/SubmitButton";
import { useCountdown } from "../login/useCountdown";
import { Agreements } from "./Agreements";
import { registrationFault } from "./registrationFault";
import { RegisteredDialog } from "./RegisteredDialog";

export default function UserRegistered() {
  const credit = showWithdraw(useCurrentUserLogin().data?.payload);
  const [mobile, setMobile] = useState("");
  const [password, setPassword] = useState("");
  const [passwords, setPasswords] = useState("");
  const [phoneCaptcha, setPhoneCaptcha] = useState("");
  // Names the sending that phoneCaptcha belongs to; a newer sending replaces it, so the two are
  // submitted together.
  const [phoneCaptchaId, setPhoneCaptchaId] = useState("");
  const [agreed, setAgreed] = useState(false);
  // Null for a new number, "register" once the owner of a known number chose to register again.
  // Each request for a code sets it anew, so a press on the code button takes an earlier choice
  // back.
  const [mode, setMode] = useState<RegisterMode>(null);
  /** What the owner of a registered number may do, while the dialog asks. */
  const [status, setStatus] = useState<string>();
  // While left is undefined no countdown runs and the code can be asked for; otherwise the box
  // shows the seconds and has no onPress.
  const [left, startCountdown] = useCountdown(1);
  const stillOpen = useStillOpen();

  const sendCode = async (as: RegisterMode) => {
    const { code, payload } = await legacyStore.dispatch(
      dispatchSendNewRegisterCode({ mobile, mode: as }),
    );
    // A refused sending keeps the former id and starts no countdown, so the person can try again
    // at once.
    if (code !== 0) return;
    setPhoneCaptchaId(payload?.phoneCaptchaId ?? "");
    startCountdown();
  };

  // From the code button it comes with null and checks the number: the answer "register" sends the
  // code, any other one opens the dialog. From the dialog it comes with "register" and skips the
  // check, which would only open the dialog again. The mode is handed to sendCode as an argument
  // because setMode shows only in the next render.
  const [askForCode, codeBusy] = useOnePress(async (as: RegisterMode) => {
    setMode(as);
    if (as === "register") return sendCode(as);
    const { code, payload } = await legacyStore.dispatch(dispatchCheckMemberRegister({ mobile }));
    if (code !== 0 || !payload) return undefined;
    return payload === "register" ? sendCode(null) : setStatus(payload);
  });

  const [register, registerBusy] = useOnePress(async () => {
    const { code } = await legacyStore.dispatch(
      publicSubmit({
        mobile,
        password,
        phoneCaptcha,
        phoneCaptchaId,
        business: BUSINESS_LUMORA,
        channel: deviceInfoProxy.platform,
        mode,
      }),
    );
    if (code !== 0) return;
    // Success without a stored token means nobody is logged in yet, so the steps below, which
    // count on a new member, are left out.
    if (!isTokenStored()) return repeatLogin(stillOpen());
    addToast(strings("user_to_resA"));
    await refreshNewMember();
    fbLogRegistration();
    // Asked only now, after the waiting: a person who left the page meanwhile is not moved from
    // where they are.
    if (stillOpen()) returnFromLogin();
  });

  const submit = () => {
    const form = { agreed, mobile, password, passwords, phoneCaptcha, phoneCaptchaId };
    const fault = registrationFault(form);
    if (fault) addToast(strings(fault));
    else void register();
  };

  // Only an empty number is stopped here; its form is not looked at in this page.
  const getCode = () => {
    if (mobile) void askForCode(null);
    else addToast(strings("login_forget_mobileerror"));
  };

  return (
    <AccountPage top={80} busy={codeBusy || registerBusy}>
      {/* The code goes to this number, and the dialog speaks of it. */}
      <StandStill while={codeBusy}>
        <Field
          icon="cellphone"
          type="number"
          maxLength={10}
          placeholder={strings("login_forget_mobileconfirm")}
          value={mobile}
          onInput={setMobile}
        />
      </StandStill>
      <Field
        icon="lock-outline"
        password
        placeholder={strings("login_forget_pass")}
        value={password}
        onInput={setPassword}
      />
      <Field
        icon="lock-check-outline"
        password
        placeholder={strings("login_forget_passconfirm")}
        value={passwords}
        onInput={setPasswords}
      />
      <SmsCodeField
        placeholder={strings("login_forget_codeconfirm")}
        value={phoneCaptcha}
        onInput={setPhoneCaptcha}
      >
        {left === undefined ? (
          <SmsCodeBox text={strings("login_forget_getcode")} onPress={getCode} />
        ) : (
          <SmsCodeBox text={`${left}s`} />
        )}
      </SmsCodeField>
      <Agreements agreed={agreed} onToggle={() => setAgreed(!agreed)} credit={credit} />
      {credit && <AccountsWarning />}
      <SubmitButton
        width="65%"
        text={credit ? message("WIbCak") : message("HLV+F5")}
        onClick={submit}
      />
      <Button onPress={() => navigate("Login")}>{strings("login_title")}</Button>
      <RegisteredDialog
        status={status}
        onClose={() => setStatus(undefined)}
        onRegisterAgain={() => void askForCode("register")}
      />
    </AccountPage>
  );
}
