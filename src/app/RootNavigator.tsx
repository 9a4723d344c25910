import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@react-navigation/native-stack";
import { goBack, HeaderArrow, ScreenBoundary } from "lib-native";
import { Platform } from "react-native";

import { accountRoutes } from "./routes/account";
import { campaignRoutes } from "./routes/campaigns";
import { chatRoutes } from "./routes/chat";
import { chatEditionRoutes } from "./routes/chat-edition";
import { creditRoutes } from "./routes/credit";
import { developmentRoutes } from "./routes/development";
import { drawsRoutes } from "./routes/draws";
import { invitationsRoutes } from "./routes/invitations";
import { orderRoutes } from "./routes/orders";
import type { RouteTable } from "./routes/route";
import { shellRoutes } from "./routes/shell";
import { shopRoutes } from "./routes/shop";
import { walletRoutes } from "./routes/wallet";
import { webSeriesRoutes } from "./routes/web-series";
import { zeroPriceRoutes } from "./routes/zero-price";

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const routes: RouteTable = {
  ...shellRoutes,
  ...accountRoutes,
  ...shopRoutes,
  ...orderRoutes,
  ...creditRoutes,
  ...drawsRoutes,
  ...invitationsRoutes,
  ...campaignRoutes,
  ...zeroPriceRoutes,
  ...chatRoutes,
  ...walletRoutes,
  ...webSeriesRoutes,
  ...chatEditionRoutes,
  ...developmentRoutes,
};

/** The stack's own arrow is read out in English there; a phone's speaks the phone's language. */
const inBrowsers: NativeStackNavigationOptions = {
  headerLeft: ({ canGoBack, tintColor }) =>
    canGoBack && <HeaderArrow color={tintColor} onPress={goBack} />,
};

/** The one stack of the app: the tabs first, every other screen pushed on top of them. */
export function RootNavigator() {
  return (
    <Stack.Navigator
      initialRouteName="Root"
      screenOptions={Platform.OS === "web" ? inBrowsers : undefined}
      screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
    >
      {Object.entries(routes).map(([name, { screen, title, options, getId }]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screen}
          getId={getId as never}
          // Asked for once the screen opens: a start needs none of these texts.
          options={() => ({ title: title?.() ?? "", ...options })}
        />
      ))}
    </Stack.Navigator>
  );
}
