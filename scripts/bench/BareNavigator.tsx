/*
 * Metro resolves `./RootNavigator` to this module when LUMORA_BARE_SHELL is set, so the export has
 * to keep that name; a stack's single screen holds the tabs.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import type { ParamListBase } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { View } from "react-native";
import { BottomNavigation } from "react-native-paper";

const Stack = createNativeStackNavigator<ParamListBase>();
const Tabs = createBottomTabNavigator<ParamListBase>();

/** What the app's start is measured against: the same shell around one empty tab. */
export function RootNavigator() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Root" component={BareTabs} options={{ headerShown: false }} />
    </Stack.Navigator>
  );
}

/**
 * Paper's bar draws from the tab navigator's own state; a press needs no handling, since the only
 * tab is already open.
 */
function BareTabs() {
  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      tabBar={({ state, insets }) => (
        <BottomNavigation.Bar
          navigationState={state}
          safeAreaInsets={insets}
          onTabPress={() => {}}
        />
      )}
    >
      <Tabs.Screen name="Home" component={EmptyTab} />
    </Tabs.Navigator>
  );
}

/**
 * Without children, only the shell's own cost is left to measure.
 */
function EmptyTab() {
  return <View testID="tab-Home" />;
}
