/*
 * Draws one pressable cell for each route of the tab navigator and turns a press into a tabPress
 * event and then, unless a listener prevents it, a navigate action. Which tab is selected belongs
 * to the navigator: the bar reads it from the state at each draw and keeps no copy. Its one state
 * of its own is whether the keyboard is shown, which hides it. Titles come from the descriptors,
 * icons and press hooks from the tabs table by route name, so each route needs an entry there.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { CommonActions } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Image, Keyboard, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { creditTabImage } from "./images";
import { tabs, type TabName } from "./tabs";

/**
 * The bar under the tabs, as Material describes it. The kit's own draws every icon and label twice, to
 * fade from one to the other, and is half of what there is to draw before the app can show.
 */
export function TabBar({ navigation, state, descriptors, insets }: BottomTabBarProps) {
  const { colors } = useTheme<MD3Theme>();
  const typing = useKeyboardShown();

  // The place is an index into the same state.routes that the cells are drawn from, so the route
  // is there.
  const press = (place: number) => {
    const { key, name, params } = state.routes[place]!;
    const tab = tabs[name as TabName];
    // Started before the event and not waited for, so it runs even if a listener then prevents the
    // change of tab, and also for the tab that is already selected.
    if ("onPress" in tab) void tab.onPress();
    const event = navigation.emit({ type: "tabPress", target: key, canPreventDefault: true });
    if (event.defaultPrevented) return;
    // Addressed to the tab navigator by its state's key, so that no other navigator takes the
    // action. The params that the route has go along.
    navigation.dispatch({ ...CommonActions.navigate(name, params), target: state.key });
  };

  // Both sides get the larger inset, which keeps the cells centred on a phone held sideways:
  // insets of 44 and 0 give 44 and 44.
  return (
    <View
      accessibilityRole="tablist"
      style={[
        styles.bar,
        {
          backgroundColor: colors.elevation.level2,
          paddingBottom: insets.bottom,
          paddingHorizontal: Math.max(insets.left, insets.right),
        },
        typing && styles.hidden,
      ]}
    >
      {state.routes.map(({ key, name }, place) => {
        const focused = place === state.index;
        const title = descriptors[key]?.options.title;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            // The icons are letters of a font, which would be read out, too.
            accessibilityLabel={title}
            aria-selected={focused}
            style={styles.tab}
            onPress={() => press(place)}
          >
            <View style={[styles.mark, focused && { backgroundColor: colors.secondaryContainer }]}>
              <TabIcon
                name={name as TabName}
                focused={focused}
                color={focused ? colors.onSecondaryContainer : colors.onSurfaceVariant}
              />
            </View>
            <Text
              variant="labelMedium"
              numberOfLines={1}
              maxFontSizeMultiplier={1}
              style={{ color: focused ? colors.onSurface : colors.onSurfaceVariant }}
            >
              {title}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

function TabIcon({ name, focused, color }: { name: TabName; focused: boolean; color: string }) {
  const tab = tabs[name];
  // An entry without an icon gets the picture, which takes no colour; there only the mark behind
  // it and the label show the selection.
  if (!("icon" in tab)) return <Image source={creditTabImage} style={styles.picture} />;
  return <Ionicons name={focused ? tab.icon.focused : tab.icon.other} size={24} color={color} />;
}

/** The phone's keyboard would push the bar up, into the middle of the page. */
function useKeyboardShown(): boolean {
  const [shown, setShown] = useState(false);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener("keyboardDidShow", () => setShown(true)),
      Keyboard.addListener("keyboardDidHide", () => setShown(false)),
    ];
    // The empty dependency list subscribes once, so this runs when the bar goes away; without it
    // the listeners would outlive the bar.
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  return shown;
}

/**
 * The radius of the mark is half its height, which makes it a pill. A label starts 12 + 32 + 4 =
 * 48 below the top of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row" },
  hidden: { display: "none" },
  tab: { flex: 1, alignItems: "center", gap: 4, paddingTop: 12, paddingBottom: 16 },
  mark: { width: 64, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  picture: { width: 28, height: 28 },
});
