import { NavigationContext, useIsFocused } from "@react-navigation/native";
import { Activity, Fragment, useContext, type ReactNode } from "react";
import { Platform } from "react-native";

/**
 * In a browser a screen below another has no size. A recycled list there would measure its rows as
 * nothing, lose its place and take that for its end, so it rests until its screen is back. On a phone
 * the covered screen keeps its size.
 */
export const RestWhileCovered = Platform.OS === "web" ? Resting : Fragment;

function Resting({ children }: { children: ReactNode }) {
  const inScreen = useContext(NavigationContext) !== undefined;
  return inScreen ? <RestingInScreen>{children}</RestingInScreen> : children;
}

function RestingInScreen({ children }: { children: ReactNode }) {
  return <Activity mode={useIsFocused() ? "visible" : "hidden"}>{children}</Activity>;
}
