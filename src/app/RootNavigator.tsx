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

/** A phone draws its own headers; a browser's are mended here. */
const inBrowsers = {
  // The stack's own arrow is read out in English.
  headerLeft: ({ canGoBack, tintColor }) =>
    canGoBack && <HeaderArrow color={tintColor} onPress={goBack} />,
  // A long title would run into the buttons beside it.
  headerTitleContainerStyle: { flexShrink: 1, marginEnd: 8 },
  headerRightContainerStyle: { flexBasis: "auto", flexShrink: 0 },
} satisfies NativeStackNavigationOptions & Record<string, unknown>;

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
