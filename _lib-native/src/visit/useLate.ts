import { useEffect, useState } from "react";

/** After so long without an answer, a page offers to ask again. */
const patience = 10_000;

/** Whether a page has waited too long for what it asks for; each new `question` begins the time anew. */
export function useLate(waits: boolean, question: unknown = undefined): boolean {
  const [late, setLate] = useState<{ question: unknown }>();
  useEffect(() => {
    if (!waits) return undefined;
    const timer = setTimeout(() => setLate({ question }), patience);
    return () => {
      clearTimeout(timer);
      setLate(undefined);
    };
  }, [waits, question]);
  return waits && late !== undefined;
}
