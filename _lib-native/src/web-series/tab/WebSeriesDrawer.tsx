/*
 * Shows a panel at the right edge with the member's data, a help link and further entries, for as
 * long as webSeriesShowDrawer is true. Every way of closing leads through one toggle, which slides
 * the panel out first and clears the atom afterwards. Clearing it unmounts OpenDrawer, so each
 * opening starts with a fresh panel in its place.
 */
import { useAtomValue } from "jotai";
import { useState } from "react";
import { Animated, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { IconButton, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { cells } from "../../cells/cells";
import { Ground } from "../../dialogs/Layer";
import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { fitImageWidthAndHeightMax } from "../../media/fitImage";
import { webSeriesShowDrawer } from "../feedCells";
import { ToHelp } from "./ToHelp";
import { UserInfo } from "./UserInfo";
import { WebSeriesOperational } from "./WebSeriesOperational";

/**
 * Measured once when the module loads. The panel's width, the distance it slides and the duration
 * all use this one value, so the slide ends exactly when the panel is out of sight.
 */
const { width } = fitImageWidthAndHeightMax();

/** What is the member's own in the short dramas. */
export function WebSeriesDrawer() {
  const visible = useAtomValue(webSeriesShowDrawer);
  return visible ? <OpenDrawer /> : null;
}

function OpenDrawer() {
  const { colors, dark } = useTheme<MD3Theme>();
  const { top, bottom } = useSafeAreaInsets();
  // The initialiser runs on the first render only, so later renders keep the same value and do not
  // disturb a slide under way.
  const [offset] = useState(() => new Animated.Value(0));

  // Slides to the right at one unit per millisecond: a panel 360 wide takes 360 milliseconds. The
  // atom is cleared in the callback because doing it earlier would remove the panel before it has
  // moved. A second press during the slide ends the first animation, whose callback then closes
  // the drawer at once.
  const toggle = () =>
    Animated.timing(offset, { toValue: width, duration: width, useNativeDriver: true }).start(() =>
      cells.set(webSeriesShowDrawer, false),
    );

  // The innermost pressable takes a touch, so links and buttons inside the large Pressable do
  // their own work without also triggering its toggle. That is why WebSeriesOperational is handed
  // toggle to close the drawer itself.
  return (
    <ScreenPortal onClose={toggle}>
      <Ground color="rgba(0, 0, 0, 0.5)" onPress={toggle} />
      <Animated.View
        style={[
          styles.panel,
          { backgroundColor: colors.background, transform: [{ translateX: offset }] },
        ]}
      >
        <ScrollView contentContainerStyle={{ paddingTop: top, paddingBottom: bottom + 16 }}>
          {/* A tap beside every link and entry closes it, too; it is no button of its own. */}
          <Pressable accessible={false} tabIndex={-1} onPress={toggle}>
            <View style={styles.head}>
              <IconButton
                icon="close-circle"
                size={36}
                accessibilityLabel={ownText("close")}
                iconColor={dark ? colors.onBackground : "rgba(0, 0, 0, 0.3)"}
                style={styles.close}
                onPress={toggle}
              />
              <ToHelp id="1202" title={message("HcjrNp")} />
            </View>
            <UserInfo />
            <WebSeriesOperational toggleDrawer={toggle} />
          </Pressable>
        </ScrollView>
      </Animated.View>
    </ScreenPortal>
  );
}

/**
 * alignSelf puts the panel at the right edge, which is why a positive translateX moves it off the
 * screen.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignSelf: "flex-end",
    width,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.5,
    shadowRadius: 4,
    elevation: 5,
  },
  head: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingRight: 20,
  },
  close: { margin: 0 },
});
