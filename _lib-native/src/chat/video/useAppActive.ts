import { useEffect, useState } from "react";
import { AppState } from "react-native";

const isActive = () => AppState.currentState !== "background";

/** Whether the app is in the foreground; elsewhere its camera has nothing to see. */
export function useAppActive(): boolean {
  const [active, setActive] = useState(isActive);
  useEffect(() => {
    const subscription = AppState.addEventListener("change", () => setActive(isActive()));
    return () => subscription.remove();
  }, []);
  return active;
}
