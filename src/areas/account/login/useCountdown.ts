import { useEffect, useState } from "react";

const seconds = 60;

/**
 * The wait before another SMS code may be asked for: the seconds left, or nothing while none runs.
 * It ends one second after `last` has shown, and with the screen.
 */
export function useCountdown(last: 0 | 1): [left: number | undefined, start: () => void] {
  const [left, setLeft] = useState<number>();
  const running = left !== undefined;

  useEffect(() => {
    if (!running) return undefined;
    const tick = () => setLeft((now = last) => (now > last ? now - 1 : undefined));
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [running, last]);

  return [left, () => setLeft(seconds)];
}
