import { StackActions } from "@react-navigation/native";
import {
  addToast,
  freshCurrentUser,
  isOnWayToCredit,
  navigate,
  navigationRef,
  ownText,
  showWithdraw,
} from "lib-native";

/** The forms on the way to being logged in; nobody wants to come back to them afterwards. */
const forms = new Set(["Login", "UserRegisteredPage", "ForgetPasswordPage"]);

/** The page where a password has just been changed: it is done, too. */
let changedAt: string | undefined;

/** Lets the member try the new password. */
export function loginAfterChange(page: string): void {
  changedAt = page;
  addToast(ownText("passwordHolds"));
  navigate("Login");
}

const openRoutes = () => navigationRef.getRootState()?.routes ?? [];

/** The tabs as they were left, or new ones where a login guard had taken their place. */
export function openTabs(): void {
  if (openRoutes().some(({ name }) => name === "Root")) navigate("Root");
  else navigationRef.reset({ index: 0, routes: [{ name: "Root" }] });
}

/** Back to where somebody came from before being asked who they are, or on to where a link led. */
export function returnFromLogin(): void {
  const routes = openRoutes();
  if (routes.some(isOnWayToCredit) && showWithdraw(freshCurrentUser())) {
    // The tabs that are open know of no such tab yet.
    const tabs = { routes: [{ name: "Lumora" }] };
    return navigationRef.reset({ index: 0, routes: [{ name: "Root", state: tabs }] });
  }
  const origin = routes.findLastIndex(({ name, key }) => !forms.has(name) && key !== changedAt);
  if (origin < 0) openTabs();
  else navigationRef.dispatch(StackActions.pop(routes.length - 1 - origin));
}

/** The phone has no login. The account is as it should be: only the login is still to come. */
export function repeatLogin(stillOpen: boolean, why = ownText("loginLost")): void {
  addToast(why);
  if (stillOpen) navigate("Login");
}
