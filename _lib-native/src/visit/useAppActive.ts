import { useEffect, useState } from "react";
import { AppState, type AppStateStatus } from "react-native";

const isActive = (state: AppStateStatus) => state !== "background";

/** Whether the app is in the foreground; elsewhere nobody looks at it, and its camera sees nothing. */
export function useAppActive(): boolean {
  const [active, setActive] = useState(() => isActive(AppState.currentState));
  useEffect(() => {
    const subscription = AppState.addEventListener("change", (state) => setActive(isActive(state)));
    return () => subscription.remove();
  }, []);
  return active;
}
