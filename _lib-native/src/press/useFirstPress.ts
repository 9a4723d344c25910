import { useEffect, useRef } from "react";

/**
 * Tells the first of two quick taps, for a press that draws its screen anew: on a busy phone both come
 * before that, and the second would do the same once more.
 */
export function useFirstPress(): () => boolean {
  const pressed = useRef(false);
  useEffect(() => {
    pressed.current = false;
  });
  return () => {
    const isFirst = !pressed.current;
    pressed.current = true;
    return isFirst;
  };
}
