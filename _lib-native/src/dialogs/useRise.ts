import { useEffect, useState } from "react";
import { Animated } from "react-native";

/** So many milliseconds whatever opens takes to be there, and to be gone again. */
export const riseTime = 220;

/** From 0 to 1 while something opens, and back; it is `present` until it has gone down again. */
export function useRise(
  open: boolean,
  duration = riseTime,
): { rise: Animated.Value; present: boolean } {
  const [rise] = useState(() => new Animated.Value(0));
  const [down, setDown] = useState(!open);
  if (open && down) setDown(false);

  useEffect(() => {
    const move = Animated.timing(rise, { toValue: open ? 1 : 0, duration, useNativeDriver: true });
    move.start(({ finished }) => {
      if (finished) setDown(!open);
    });
    return () => move.stop();
  }, [open, rise, duration]);

  return { rise, present: open || !down };
}
