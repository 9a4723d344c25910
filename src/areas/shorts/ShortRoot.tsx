/*
 * Builds a native stack of three screens from the shared library, which opens on WebSeries. It
 * draws no headers, and the layout puts a ScreenBoundary around each screen separately.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { ScreenBoundary, ShortMineScreen, ShortPublishScreen, WebSeriesScreen } from "lib-native";

/**
 * The record takes any string as a route name, so the compiler does not notice a misspelt one.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The chat edition's own stack of shorts: the feed, the camera, the member's works. */
export const ShortRoot = () => (
  <Stack.Navigator
    initialRouteName="WebSeries"
    screenOptions={{ headerShown: false }}
    screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
  >
    <Stack.Screen name="WebSeries" component={WebSeriesScreen} />
    <Stack.Screen name="ShortPublishHome" component={ShortPublishScreen} />
    <Stack.Screen name="ShortMine" component={ShortMineScreen} />
  </Stack.Navigator>
);

export default ShortRoot;
