/*
 * Lets a member replace the password and then log in again with the new one. The three fields feed
 * `modifyPass`, which checks them on the phone and only then starts `change`, the one place that
 * sends them. On success the fields are emptied and the login page takes over; on a refusal they
 * stay as typed.
 */
import { useRoute } from "@react-navigation/native";
import {
  addToast,
  navigate,
  strings,
  UnknownMember,
  useMemberState,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { ButtonItem, scalePx2dp } from "../../components";
import { AccountPage } from "./login/AccountPage";
import { Field } from "./login/Field";
import { loginAfterChange } from "./login/returnFromLogin";
import { SubmitButton } from "./login/SubmitButton";
import { dispatchmodify } from "../../store/actions/user";
import { legacyStore } from "../../store/legacyStore";

export default function ModifyPassword() {
  const { colors } = useTheme<MD3Theme>();
  // The typed values outlast a login that runs out, so the member finds them again after logging
  // in. The third value of this first call, `isUnknown`, decides for the whole page.
  const [oldPassword, setOldPassword, isUnknown] = useMemberState("");
  const [newPassword, setNewPassword] = useMemberState("");
  const [confirmPassword, setConfirmPassword] = useMemberState("");
  const { key } = useRoute();
  const stillOpen = useStillOpen();

  const [change, busy] = useOnePress(async () => {
    // The repetition is sent along as `rePassword`, although `modifyPass` has already compared the
    // two.
    const { code } = await legacyStore.dispatch(
      dispatchmodify({
        currentPassword: oldPassword,
        newPassword,
        rePassword: confirmPassword,
      }),
    );
    // With any other code the page stays as it is, so a member who mistyped the current password
    // need not type the new one again.
    if (code !== 0) return;
    // Whoever has turned away meanwhile must not go on with the old password.
    if (!stillOpen()) return addToast(strings("withdraw_editbank_success"));
    // Emptied before the login page opens, so that no password waits in the form behind it.
    setOldPassword("");
    setNewPassword("");
    setConfirmPassword("");
    loginAfterChange(key);
  });

  // Empty fields are looked for first, since two empty passwords would pass as equal. With
  // `changed1` and `changed2` the second check stops the press, and nothing is sent.
  const modifyPass = () => {
    if (!oldPassword || !newPassword || !confirmPassword) {
      addToast(strings("login_forget_passempty"));
    } else if (newPassword !== confirmPassword) addToast(strings("login_forget_passerror"));
    else void change();
  };

  const cancelModify = () => navigate("Root", { screen: "Mine" });

  // Stands below the hooks, because React needs the same hooks in the same order on each draw.
  if (isUnknown) return <UnknownMember />;
  return (
    <AccountPage top={20} busy={busy}>
      <Field
        label={strings("login_modify_old")}
        icon="lock-outline"
        password
        placeholder={strings("login_modify_oldtip")}
        value={oldPassword}
        onInput={setOldPassword}
      />
      <Field
        label={strings("login_modify_new")}
        icon="lock-plus-outline"
        password
        placeholder={strings("login_modify_newtip")}
        value={newPassword}
        onInput={setNewPassword}
      />
      <Field
        icon="lock-check-outline"
        password
        placeholder={strings("login_modify_repatetip")}
        value={confirmPassword}
        onInput={setConfirmPassword}
      />
      <SubmitButton text={strings("public_action_confirm")} onClick={modifyPass} />
      <ButtonItem
        plain
        text={strings("public_action_cancel")}
        onClick={cancelModify}
        compStyle={{
          height: scalePx2dp(45),
          borderRadius: scalePx2dp(45) / 2,
          borderColor: colors.outline,
        }}
        textStyle={{ color: colors.primary }}
      />
    </AccountPage>
  );
}
