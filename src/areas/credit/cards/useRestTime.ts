import { useEffect, useState } from "react";

import { restTime } from "./restTime";

/** Worked out from the clock each time: a phone that slept has not counted on. */
export function useRestTime(until: number | string | null | undefined): string {
  const [now, setNow] = useState(Date.now);
  const rest = restTime(until, now);

  useEffect(() => {
    if (!until) return undefined;
    const timer = setInterval(() => {
      setNow(Date.now());
      if (!restTime(until, Date.now())) clearInterval(timer);
    }, 500);
    return () => clearInterval(timer);
  }, [until]);

  return rest;
}
