import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

const SECOND = 1000;
const LONGEST = 30 * SECOND;

/** While something is missing, asks for it at once, then after 1, 2, 4 … at most 30 s, if anybody looks. */
export function useRepeated(isMissing: boolean, ask: () => Promise<unknown>): void {
  const focused = useIsFocused();
  const again = useEffectEvent(ask);

  useEffect(() => {
    if (!isMissing || !focused) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let stopped = false;
    const run = async (pause: number) => {
      await again();
      if (!stopped) timer = setTimeout(() => void run(Math.min(2 * pause, LONGEST)), pause);
    };
    void run(SECOND);
    return () => {
      stopped = true;
      clearTimeout(timer);
    };
  }, [isMissing, focused]);
}
