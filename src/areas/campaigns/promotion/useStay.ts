import { useNavigation } from "@react-navigation/native";
import { useStillOpen } from "lib-native";
import { useEffect, useRef } from "react";

/**
 * Counts the seconds that a member stays on a screen without a break. The function begins the count,
 * or begins it anew where one runs; it tells whether one did. The count ends with its pop-up, and is
 * no drawn state: a screen that draws itself anew does not hear of it.
 */
export function useStay(seconds: number, onStayed: () => void) {
  const navigation = useNavigation();
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const count = useRef(0);
  const isOpen = useStillOpen();

  const stop = () => {
    clearInterval(timer.current);
    timer.current = undefined;
    count.current = 0;
  };
  useEffect(() => () => clearInterval(timer.current), []);

  const restart = () => {
    count.current = 0;
    return timer.current !== undefined;
  };
  const start = () => {
    // What it waited for may have come after the pop-up had gone.
    if (restart() || !isOpen()) return;
    timer.current = setInterval(() => {
      count.current++;
      if (!navigation.isFocused()) stop();
      else if (count.current > seconds) {
        stop();
        onStayed();
      }
    }, 1000);
  };
  return { start, restart };
}
