import { BottomTabBarHeightContext } from "@react-navigation/bottom-tabs";
import { useContext } from "react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";

/** What the phone's own bar covers; in a tab, the tab bar keeps clear of it already. */
export function useBottomInset(): number {
  const insets = useContext(SafeAreaInsetsContext);
  const inTab = useContext(BottomTabBarHeightContext) !== undefined;
  return inTab ? 0 : (insets?.bottom ?? 0);
}
