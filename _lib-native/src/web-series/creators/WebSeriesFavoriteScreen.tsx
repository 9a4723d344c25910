/*
 * Puts the favourites under a header with a way back and a button for manage mode, all behind
 * RequireLogin. Header and list are siblings that pass each other nothing: the button flips a
 * shared atom, and FavoriteList follows it.
 */
import { useAtom } from "jotai";
import { StyleSheet, View } from "react-native";
import { Appbar, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "../../components/Button";
import { RequireLogin } from "../../guards/RequireLogin";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { useLeaveTheater } from "../theater/useLeaveTheater";
import { webSeriesFavoriteManage } from "../feedCells";
import { FavoriteList } from "./FavoriteList";

/** The member's favourites, under a header of their own. */
export const WebSeriesFavoriteScreen = () => (
  <RequireLogin>
    <WebSeriesFavoriteRecord />
  </RequireLogin>
);

export default WebSeriesFavoriteScreen;

function WebSeriesFavoriteRecord() {
  // Only the bottom is padded here, since Appbar.Header makes room for the status bar itself.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <FavoriteHeader />
      <FavoriteList />
    </View>
  );
}

function FavoriteHeader() {
  // FavoriteList reads this same atom wherever it is shown. The button is labelled with one text
  // while managing and another otherwise.
  const [managing, setManaging] = useAtom(webSeriesFavoriteManage);
  const { colors } = useTheme<MD3Theme>();
  const leave = useLeaveTheater();
  return (
    <Appbar.Header elevated mode="center-aligned">
      <Appbar.BackAction accessibilityLabel={ownText("back")} onPress={leave} />
      <Appbar.Content title={message("0aRm7V")} />
      <Button textColor={colors.primary} onPress={() => setManaging(!managing)}>
        {message(managing ? "YKFpnB" : "MdvNsX")}
      </Button>
    </Appbar.Header>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
