/*
 * Draws the tabs of whoever is logged in: the login's payload goes to tabsFor, and the names it
 * returns pick screen and title from the tabs table. A changed login therefore redraws the set
 * without a new navigator.
 */
import "./iconFonts";

import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import type { ParamListBase } from "@react-navigation/native";
import { ScreenBoundary, useCurrentUserLogin } from "lib-native";
import { StyleSheet, View } from "react-native";

import { TabBar } from "./TabBar";
import { tabs, tabsFor } from "./tabs";

/**
 * Names are chosen while running, so the param list is left open.
 */
const Tabs = createBottomTabNavigator<ParamListBase>();

/** The first route: the tabs, which follow who is logged in. */
export function BottomTabNavigator() {
  // Without an answer data is undefined, and tabsFor must still return tabs.
  const { data } = useCurrentUserLogin();

  return (
    <Tabs.Navigator
      initialRouteName="Home"
      screenOptions={{ headerShown: false }}
      screenLayout={({ children, route }) => (
        <ScreenBoundary>
          <View testID={`tab-${route.name}`} style={styles.tab}>
            {children}
          </View>
        </ScreenBoundary>
      )}
      tabBar={(props) => <TabBar {...props} />}
    >
      {tabsFor(data?.payload).map((name) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={tabs[name].screen}
          options={{ title: tabs[name].label() }}
        />
      ))}
    </Tabs.Navigator>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
