/*
 * Draws the menu held in a shared atom as a sheet that slides up from the bottom edge. Two things
 * empty that atom: the end of the closing animation, and a navigation event after which the route
 * the menu was opened on is no longer the current one. A pressed entry waits until the sheet is
 * down and runs only if that route is still in front.
 */
import { useAtomValue } from "jotai";
import { useEffect, useRef, useState } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { Divider, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { cells } from "../cells/cells";
import { navigationRef } from "../navigation/navigationRef";
import { useToastsAboveSheet } from "../toast/useToastsAbove";
import { actionMenuAtom, isStillThere, type MenuEntry, type OpenMenu } from "./actionMenuCell";
import { Ground, Layer } from "./Layer";

/** Draws the sheet that `useActionMenu` opens, above every screen. */
export function ActionMenu() {
  const menu = useAtomValue(actionMenuAtom);
  return menu && <Sheet menu={menu} />;
}

const moveTo = (toValue: 0 | 1, value: Animated.Value) =>
  Animated.timing(value, { toValue, duration: 200, useNativeDriver: true });

function Sheet({ menu }: { menu: OpenMenu }) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const [rise] = useState(() => new Animated.Value(0));
  // A ref changes at once, so a second press before the next render already finds it set. A state
  // would still show that press the old value.
  const isClosing = useRef(false);

  useEffect(() => {
    moveTo(1, rise).start();
    // `addListener` returns the function that unsubscribes, and this becomes the effect's cleanup.
    return navigationRef.addListener("state", () => {
      if (!isStillThere(menu)) cells.set(actionMenuAtom, undefined);
    });
  }, [menu, rise]);

  /** Until the sheet is down it takes every tap: the second half of a quick one is not for the screen. */
  const close = (entry?: MenuEntry) => {
    if (isClosing.current) return;
    isClosing.current = true;
    moveTo(0, rise).start(() => {
      // During the 200 ms of going down, the atom may have been emptied or given another menu.
      // Comparing the objects themselves keeps this late callback from closing a newer menu, and
      // the entry is dropped then.
      if (cells.get(actionMenuAtom) !== menu) return;
      // Emptied before the entry runs: if that opens a menu of its own, it must not be wiped out
      // here.
      cells.set(actionMenuAtom, undefined);
      // There is no entry when the back button or a tap beside the sheet closed it. Whatever `run`
      // returns is not waited for.
      if (isStillThere(menu)) void entry?.run();
    });
  };

  // Halfway, at 0.5, the sheet is half opaque and 180 below its final place.
  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [360, 0] });
  return (
    <Layer open onClose={() => close()}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: rise }]}>
        <Ground color={colors.backdrop} onPress={() => close()} />
      </Animated.View>
      <Animated.View
        {...useToastsAboveSheet()}
        style={[
          styles.sheet,
          { backgroundColor: colors.elevation.level2, paddingBottom: bottom },
          { opacity: rise, transform: [{ translateY }] },
        ]}
      >
        <ScrollView>
          {menu.entries.map((entry, place) => (
            <View key={place}>
              {place > 0 && <Divider />}
              <TouchableRipple
                accessibilityRole="button"
                // Some icons are letters of a font, which would be read out with the title.
                accessibilityLabel={entry.title}
                onPress={() => close(entry)}
              >
                <View style={styles.row}>
                  {entry.icon}
                  <Text
                    variant="bodyLarge"
                    style={[styles.title, entry.destructive && { color: colors.error }]}
                  >
                    {entry.title}
                  </Text>
                </View>
              </TouchableRipple>
            </View>
          ))}
        </ScrollView>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    maxHeight: "80%",
    overflow: "hidden",
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 24,
    paddingHorizontal: 16,
  },
  title: { flexShrink: 1 },
});
