import Ionicons from "@expo/vector-icons/Ionicons";
import { createBottomTabNavigator, type BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { CommonActions, type ParamListBase } from "@react-navigation/native";
import { ScreenBoundary, useCurrentUserLogin } from "lib-native";
import { Image, StyleSheet, View } from "react-native";
import { BottomNavigation } from "react-native-paper";

import { creditTabImage } from "./images";
import { tabs, tabsFor, type TabName } from "./tabs";

const Tabs = createBottomTabNavigator<ParamListBase>();

/** The first route: the tabs, which follow who is logged in. */
export function BottomTabNavigator() {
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

function TabBar({ navigation, state, descriptors, insets }: BottomTabBarProps) {
  return (
    <BottomNavigation.Bar
      shifting={false}
      labeled
      navigationState={state}
      safeAreaInsets={insets}
      getLabelText={({ route }) => descriptors[route.key]?.options.title}
      renderIcon={({ route, focused, color }) => (
        <TabIcon name={route.name as TabName} focused={focused} color={color} />
      )}
      onTabPress={({ route, preventDefault }) => {
        const tab = tabs[route.name as TabName];
        if ("onPress" in tab) void tab.onPress();
        const event = navigation.emit({
          type: "tabPress",
          target: route.key,
          canPreventDefault: true,
        });
        if (event.defaultPrevented) preventDefault();
        else {
          navigation.dispatch({
            ...CommonActions.navigate(route.name, route.params),
            target: state.key,
          });
        }
      }}
    />
  );
}

function TabIcon({ name, focused, color }: { name: TabName; focused: boolean; color: string }) {
  const tab = tabs[name];
  if (!("icon" in tab)) return <Image source={creditTabImage} style={styles.picture} />;
  return <Ionicons name={focused ? tab.icon.focused : tab.icon.other} size={24} color={color} />;
}

const styles = StyleSheet.create({ picture: { width: 28, height: 28 }, tab: { flex: 1 } });
