/*
 * Puts a menu button on the right of the current screen's header. A press first runs the caller's
 * `onOpen`, then offers two entries that lead to the lists of granted and received packets.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { IconButton } from "react-native-paper";

import { useActionMenu } from "../../dialogs/useActionMenu";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { MORE_ICON } from "../../theme/theme";

/** Puts the way to what was sent and received into the header of a red-packet screen. */
export function usePacketListsButton(onOpen?: () => void): void {
  const navigation = useNavigation();
  const openMenu = useActionMenu();

  const open = useEffectEvent(() => {
    onOpen?.();
    openMenu([
      { title: message("M59AFm"), run: () => navigate("GrantWalletList") },
      { title: message("ZeiaOn"), run: () => navigate("ReceiveWalletList") },
    ]);
  });

  // Runs once per navigation object: `open` is an effect event, so the button reaches the latest
  // `onOpen` without the header being set again.
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon={MORE_ICON}
          accessibilityLabel={ownText("moreActions")}
          onPress={() => open()}
        />
      ),
    });
  }, [navigation]);
}
