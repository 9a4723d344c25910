import { navigate, ScreenModal, strings } from "lib-native";
import { useEffect, useState } from "react";
import { Image, Pressable, StyleSheet } from "react-native";

import { accountPictures } from "../../../../assets/account";
import { getWidthDp } from "../../../components";
import type { UserInfo } from "../../../store/userRecords";
import { isDouble11Active } from "../isDouble11Active";
import { onceADay } from "../../campaigns/onceADay";
import { isMemberId } from "./asMember";

/** Reminds a member once a day that the identity is still to be verified. */
export function AuthReminder({ info, credit }: { info: UserInfo; credit: boolean }) {
  const id = info.currentUser?.id;
  const concerned = credit && isMemberId(id) && info.memeberAuthStatus !== "AUTH";
  /** The member for whom it is due: another one who logs in is asked about anew. */
  const [dueFor, setDueFor] = useState<number | string>();

  useEffect(() => {
    if (!concerned) return;
    onceADay("authAd_modal_2024").then(
      (due) => due && setDueFor(id),
      () => undefined,
    );
  }, [concerned, id, info]);

  const hide = () => setDueFor(undefined);

  return (
    <ScreenModal
      still
      visible={concerned && dueFor === id}
      contentContainerStyle={styles.frame}
      onDismiss={hide}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings("user_to_auth")}
        onPress={() => {
          hide();
          navigate("Root", { screen: "Lumora" });
        }}
      >
        <Image
          source={
            isDouble11Active() ? accountPictures.auth_login_active : accountPictures.auth_login
          }
          style={{ width: getWidthDp(), height: (getWidthDp() * 440) / 375 }}
        />
      </Pressable>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  // The picture has a shape of its own, which the modal's shadow would frame.
  frame: { elevation: 0, boxShadow: "none" },
});
