/*
 * Draws the close or back button at the top left and hands the same step to `useBackButton`. That
 * step first sets the shared capture status for the page that comes to the front, then leaves the
 * current one.
 */
import { useNavigation } from "@react-navigation/native";
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, useTheme } from "react-native-paper";

import { cells } from "../../cells/cells";
import { ownText } from "../../i18n/ownTexts";
import { useBackButton } from "../../navigation/useBackButton";
import {
  cameraStatusInit,
  PUBLISH_EDIT_MODE,
  setShortStatus,
  shortStatusAtom,
  useShortStatus,
} from "../capture";
import { OverlayIcon } from "./overlay";

/** The step back from each page that makes a short; `opposite` on pages without the camera's picture. */
export function TopBar({ opposite }: { opposite?: boolean }) {
  const navigation = useNavigation();
  const { colors } = useTheme();
  const status = useShortStatus();
  const icon = status === "waiting" ? "close" : "arrow-left";

  const back = () => {
    // A second tap would close the page below, too.
    if (!navigation.isFocused()) return;
    // Read at the moment of the press, as the value from the last render may be out of date.
    const now = cells.get(shortStatusAtom);
    // From "publishing" the step leads to "editing" where that mode is on, and otherwise to a
    // fresh start, as it does from "editing". "waiting" and "taking" are left as they are.
    if (now === "publishing" && PUBLISH_EDIT_MODE) void setShortStatus("editing");
    else if (now === "publishing" || now === "editing") cameraStatusInit();
    // With no page below, this one stays, though the status has changed already.
    if (navigation.canGoBack()) navigation.goBack();
  };
  // Registered during a take as well, when the button on the screen is hidden.
  useBackButton(back);

  return (
    <View pointerEvents="box-none" style={styles.bar}>
      {status !== "taking" && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={ownText(status === "waiting" ? "close" : "back")}
          style={styles.button}
          onPress={back}
        >
          {opposite ? (
            <Icon source={icon} size={25} color={colors.onBackground} />
          ) : (
            <OverlayIcon name={icon} size={25} />
          )}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: "absolute", top: 50, left: 0, right: 0, flexDirection: "row" },
  button: {
    width: "10%",
    minWidth: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
  },
});
