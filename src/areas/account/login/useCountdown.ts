import { useEffect, useState } from "react";

const seconds = 60;

/**
 * The wait before another SMS code may be asked for: the seconds left, or nothing while none runs.
 * It ends one second after `last` has shown, and with the screen. It goes by the clock: whoever reads
 * the SMS in another app comes back to what is really left.
 */
export function useCountdown(last: 0 | 1): [left: number | undefined, start: () => void] {
  const [wait, setWait] = useState<{ begun: number; left: number }>();
  const begun = wait?.begun;

  useEffect(() => {
    if (begun === undefined) return undefined;
    const timer = setInterval(() => {
      const left = seconds - Math.round((Date.now() - begun) / 1000);
      setWait(left >= last ? { begun, left } : undefined);
    }, 1000);
    return () => clearInterval(timer);
  }, [begun, last]);

  return [wait?.left, () => setWait({ begun: Date.now(), left: seconds })];
}
