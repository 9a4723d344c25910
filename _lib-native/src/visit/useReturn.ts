import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/** Runs each time the page comes forward again, but not when it opens. */
export function useReturn(run: () => void): void {
  const focused = useIsFocused();
  const left = useRef(false);

  const back = useEffectEvent(run);
  useEffect(() => {
    if (focused && left.current) back();
    left.current = !focused;
  }, [focused]);
}
