import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useEffectEvent } from "react";
import { BackHandler } from "react-native";

/**
 * While something lies over a screen, the phone's back button closes that before it leaves the screen.
 * Of several, the one that opened last closes first.
 */
export function useBackButton(onBack: () => void, isOpen = true): void {
  const navigation = useContext(NavigationContext);
  const close = useEffectEvent(() => {
    if (navigation?.isFocused() === false) return false;
    onBack();
    return true;
  });

  useEffect(() => {
    if (!isOpen) return;
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => close());
    return () => subscription.remove();
  }, [isOpen]);
}
