import { useIsFocused, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { navigate } from "../../navigation/navigationRef";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { noteLoginAsked } from "../../request/loginToken";
import { flushCurrentUserLogin, onNextMember, useCurrentUserLogin } from "../../user/currentUser";

/**
 * Whose page it is, and whether their login has run out meanwhile: the page waits for them then, and asks
 * for the login once it is in view. It closes for whoever does not log in, and for the next member.
 */
export function useAbsentMember() {
  const { data, dataUpdatedAt, isPending } = useCurrentUserLogin();
  const present = data?.payload?.id || undefined;
  const [member, setMember] = useState(present);
  if (present && present !== member) setMember(present);
  const isAbsent = !!member && !present;

  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const { key } = useRoute();
  const isUnderLogin = useEffectEvent(() => {
    const routes = navigation.getState()?.routes ?? [];
    return routes[routes.findIndex((route) => route.key === key) + 1]?.name === "Login";
  });
  const { leave } = useOwnPlace();
  const close = useEffectEvent(leave);
  useEffect(() => onNextMember(() => close()), []);

  /** Whether the login page has been there since the member was last known to be present. */
  const hasAsked = useRef(false);
  useEffect(() => {
    if (present) hasAsked.current = false;
  }, [present, dataUpdatedAt]);

  useEffect(() => {
    if (isFocused || !isUnderLogin()) return;
    // An answer to something else may have led there, and would again, while the member counts as present.
    hasAsked.current = true;
    void flushCurrentUserLogin();
  }, [isFocused]);

  useEffect(() => {
    if (!isAbsent || !isFocused || isPending) return;
    if (hasAsked.current) return close();
    // What the page has asked for before may still be refused, and must not lead there once more.
    noteLoginAsked();
    navigate("Login");
  }, [isAbsent, isFocused, isPending]);

  return { member, isAbsent };
}
