/*
 * Draws a row over the feed with a current label that does nothing when pressed, a label that
 * leads to the theater, and a menu button. The menu button reaches the drawer through the shared
 * cell webSeriesShowDrawer, not through props, and the drawer is mounted here beside the row. The
 * left end depends on the edition: a back arrow to the chat list, or an empty space.
 */
import { StatusBar, StyleSheet, View } from "react-native";
import { IconButton } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { cells } from "../../cells/cells";
import { Button } from "../../components/Button";
import { isNabriAPP } from "../../config/edition";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { MORE_ICON } from "../../theme/theme";
import { webSeriesShowDrawer } from "../feedCells";
import { FILM_SHADE } from "../player/filmShade";
import { WebSeriesDrawer } from "./WebSeriesDrawer";

/** Lies over the feed: the way to the theater, and to what is the member's own. */
export function WebSeriesHeader() {
  const { top } = useSafeAreaInsets();
  // The tab hides the status bar while it has the focus, so this handler and the next bring it
  // back for what opens.
  const openTheater = () => {
    navigate("WebSeriesTheater");
    StatusBar.setHidden(false);
  };
  const openDrawer = () => {
    cells.set(webSeriesShowDrawer, true);
    StatusBar.setHidden(false);
  };

  // With box-none the row takes no touches itself: a swipe that starts between the buttons still
  // reaches the feed beneath. The empty side view matters because of space-between; without it the
  // two labels would slide to the left edge.
  return (
    <>
      <View pointerEvents="box-none" style={[styles.row, { top }]}>
        {isNabriAPP ? (
          <IconButton
            icon="arrow-left"
            iconColor="white"
            accessibilityLabel={ownText("back")}
            onPress={() => navigate("Root", { screen: "ChatList" as never })}
          />
        ) : (
          <View style={styles.side} />
        )}
        <View style={styles.places}>
          <Button compact textColor="white" labelStyle={[styles.label, styles.current]}>
            {message("vU9o7P")}
          </Button>
          <Button compact textColor="#AAA" labelStyle={styles.label} onPress={openTheater}>
            {message("tUS5Mn")}
          </Button>
        </View>
        <IconButton
          icon={MORE_ICON}
          iconColor="#CCC"
          containerColor={FILM_SHADE}
          accessibilityLabel={ownText("menu")}
          onPress={openDrawer}
        />
      </View>
      <WebSeriesDrawer />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    position: "absolute",
    left: 0,
    right: 0,
    zIndex: 2,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  side: { width: 52 },
  places: { flexDirection: "row", borderRadius: 20, backgroundColor: FILM_SHADE },
  label: { fontSize: 16, lineHeight: 24 },
  current: { fontWeight: "700" },
});
