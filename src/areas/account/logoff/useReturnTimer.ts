import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useRef } from "react";

/** Leads away after a while; never somebody who has gone to another page meanwhile. */
export function useReturnTimer() {
  const navigation = useNavigation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = useCallback(() => clearTimeout(timer.current), []);
  useFocusEffect(useCallback(() => stop, [stop]));

  const start = (run: () => void, delay: number) => {
    stop();
    if (navigation.isFocused()) timer.current = setTimeout(run, delay);
  };
  return { start, stop };
}
