import { useEffect, useRef } from "react";

/** Tells whether the screen is still there, for what may follow a write only while it is. */
export function useStillOpen(): () => boolean {
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return () => open.current;
}
