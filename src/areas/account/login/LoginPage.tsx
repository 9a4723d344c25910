/*
 * Asks for number and password, and for a picture's characters once the server wants them. `login`
 * checks the fields and hands them to `send`; an accepted form goes on to `welcome`, which clears
 * the former member's caches before leaving the page, and a wrong copy goes to `renewCaptcha`.
 * Whatever fails, number and password stay as typed.
 */
import {
  addToast,
  Button,
  dropFormerToast,
  isTokenStored,
  keyValueStore,
  navigate,
  showWithdraw,
  strings,
  useCurrentUserLogin,
  useStillOpen,
} from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";

import { afterLoginSuccessClearCache } from "../memberCaches";
import { AccountPage } from "./AccountPage";
import { AccountsWarning } from "./AccountsWarning";
import { CaptchaField } from "./CaptchaField";
import { Field } from "./Field";
import { getCaptchaTypes, memberLogin, type LoginForm } from "../../../store/actions/login";
import { legacyStore } from "../../../store/legacyStore";
import { asksForPicture, newCaptchaId } from "./pictureCaptcha";
import { repeatLogin, returnFromLogin } from "./returnFromLogin";
import { SubmitButton } from "./SubmitButton";

/**
 * Only the number is stored under this key, never the password.
 */
const nameKey = "keep_login_name";
const wrongCaptcha = -7;

export default function UserLoginEmail() {
  const user = useCurrentUserLogin().data?.payload;
  const [username, setUsername] = useState("");
  const [password, setPassword] = useState("");
  const [code, setCode] = useState("");
  /** Absent while the server asks for no picture. */
  const [captchaId, setCaptchaId] = useState<number>();
  // A count, not a flag: without a picture two forms can be under way, and the sign has to stay
  // until both are answered.
  const [inFlight, setInFlight] = useState(0);
  // A ref changes at once, whereas state would still look idle to a second tap before the next
  // render.
  const waiting = useRef(false);
  const stillOpen = useStillOpen();

  const readCaptchaTypes = () =>
    legacyStore.dispatch(getCaptchaTypes()).then(({ payload }) => {
      // Of two answers on a slow line, the second leaves the picture that is being copied.
      if (asksForPicture(payload, "MEMBER_LOGIN")) setCaptchaId((id) => id ?? newCaptchaId());
    });

  // The store answers later than the first render, so a number typed meanwhile wins over the
  // remembered one.
  const fillIn = () =>
    keyValueStore.getItem(nameKey).then((name) => setUsername((typed) => typed || (name ?? "")));

  const open = useEffectEvent(() => {
    // Without an answer the form does without; the request layer has told the person.
    readCaptchaTypes().catch(() => undefined);
    fillIn().catch(() => undefined);
  });
  // Runs once on opening. As an effect event, `open` need not be listed, so later renders do not
  // start it again.
  useEffect(() => open(), []);

  // The order matters: without a stored token nothing may count as a login, so neither the number
  // is kept nor the caches cleared. Keeping the number is not waited for, the caches are, since
  // the page returned to would otherwise show old data. Somebody who has left the form meanwhile
  // is not moved.
  const welcome = async (name: string) => {
    if (!isTokenStored()) return repeatLogin(stillOpen());
    void keyValueStore.setItem(nameKey, name);
    await afterLoginSuccessClearCache();
    if (stillOpen()) returnFromLogin();
  };

  // The typed characters belong to the picture that was refused, so they go first in both cases.
  const renewCaptcha = async () => {
    setCode("");
    // A server that began to ask after the page had opened: only now is there a picture to copy.
    if (captchaId === undefined) await readCaptchaTypes();
    else setCaptchaId(newCaptchaId());
  };

  const send = async (form: LoginForm) => {
    setInFlight((count) => count + 1);
    waiting.current = true;
    try {
      const { code } = await legacyStore.dispatch(memberLogin(form));
      if (code === 0) {
        // Nobody is to read any more what led to the login, or what became of the try before.
        dropFormerToast();
        await welcome(form.username);
      } else if (code === wrongCaptcha) await renewCaptcha();
    } catch {
      // The request layer has told the person; everything typed stays.
    } finally {
      waiting.current = false;
      setInFlight((count) => count - 1);
    }
  };

  // Checks run from the fields to the picture. Without one, each tap sends. With one, a tap during
  // a request is dropped, as it would send the same `captchaId` and characters twice.
  const login = () => {
    const withPicture = captchaId !== undefined;
    if (!username || !password || (withPicture && !code)) addToast(strings("public_empty_tip"));
    else if (!withPicture) void send({ username, password });
    else if (!waiting.current) void send({ username, password, captchaId, captcha: code });
  };

  return (
    <AccountPage top={58} logo busy={inFlight > 0}>
      <Field
        label={strings("login_forget_mobileconfirm")}
        icon="cellphone"
        type="number"
        maxLength={10}
        value={username}
        onInput={setUsername}
      />
      <Field
        label={strings("login_forget_pass")}
        icon="lock-outline"
        password
        value={password}
        onInput={setPassword}
      />
      {captchaId !== undefined && (
        <CaptchaField
          label={strings("login_forget_codeconfirm")}
          captchaId={captchaId}
          value={code}
          onInput={setCode}
          onRenew={() => setCaptchaId(newCaptchaId())}
        />
      )}
      {showWithdraw(user) && <AccountsWarning strong />}
      <SubmitButton text={strings("login_title")} onClick={login} />
      <View style={styles.links}>
        <Button onPress={() => navigate("UserRegisteredPage")}>{strings("user_to_res")}</Button>
        <Button onPress={() => navigate("ForgetPasswordPage")}>
          {strings("login_forget_title")}
        </Button>
      </View>
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
});
