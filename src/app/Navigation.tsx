import { NavigationContainer, type Theme } from "@react-navigation/native";
import { logScreenView, navigationLinkingOptions, navigationRef } from "lib-native";
import { useRef } from "react";

import { RootNavigator } from "./RootNavigator";

/** The container of all screens; it counts each screen that a person comes to see. */
export function Navigation({ theme }: { theme: Theme }) {
  const lastScreen = useRef<string>(undefined);
  const currentScreen = () => navigationRef.getCurrentRoute()?.name;

  const countScreen = async () => {
    const screen = currentScreen();
    if (!screen || screen === lastScreen.current) return;
    try {
      await logScreenView(screen);
      lastScreen.current = screen;
    } catch {
      // Not counted; the next change compares with the screen before.
    }
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      linking={navigationLinkingOptions}
      theme={theme}
      onReady={() => {
        lastScreen.current = currentScreen();
      }}
      onStateChange={() => void countScreen()}
      // A link may name a route that this edition or this member does not have.
      onUnhandledAction={() => undefined}
    >
      <RootNavigator />
    </NavigationContainer>
  );
}
