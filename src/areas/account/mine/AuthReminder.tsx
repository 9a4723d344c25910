import { useIsFocused } from "@react-navigation/native";
import { navigate, strings } from "lib-native";
import { useEffect, useState } from "react";
import { Image, Modal, Pressable, StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { accountPictures } from "../../../../assets/account";
import { getWidthDp } from "../../../components";
import type { UserInfo } from "../../../store/userRecords";
import { isDouble11Active } from "../isDouble11Active";
import { onceADay } from "../../campaigns/onceADay";
import { isMemberId } from "./asMember";

/** Reminds a member once a day that the identity is still to be verified. */
export function AuthReminder({ info, credit }: { info: UserInfo; credit: boolean }) {
  const { colors } = useTheme<MD3Theme>();
  const focused = useIsFocused();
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
    <Modal
      transparent
      animationType="none"
      visible={concerned && focused && dueFor === id}
      onRequestClose={hide}
    >
      <View style={[styles.backdrop, { backgroundColor: colors.backdrop }]}>
        {/* Browsers have no back button: there, only a tap beside the picture leads past it. */}
        <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={hide} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={strings("user_to_auth")}
          style={styles.picture}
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
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: "center" },
  // The browser gives the first control of a window the focus, and a frame with it.
  picture: { outlineStyle: "solid", outlineWidth: 0 },
});
