import { askWhoIsThere } from "lib-native";
import { useEffect } from "react";
import { AppState } from "react-native";

const pause = 30_000;

/** A member whom the start could not make out would see a guest's tabs until the next login. */
export function useAskWhoIsThere(isUnknown: boolean): void {
  useEffect(() => {
    if (!isUnknown) return undefined;
    const ask = () => void askWhoIsThere().catch(() => undefined);
    const timer = setInterval(ask, pause);
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active") ask();
    });
    return () => {
      clearInterval(timer);
      subscription.remove();
    };
  }, [isUnknown]);
}
