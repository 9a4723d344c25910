import { useEffect, useState } from "react";

/** Asks once, when a pop-up's step begins, whether it may show; where it may not, the next one follows. */
export function useGate(mayShow: () => Promise<boolean>, goNext: () => void): boolean {
  const [open, setOpen] = useState(false);

  useEffect(() => {
    let current = true;
    void mayShow().then((may) => {
      if (!current) return;
      if (may) setOpen(true);
      else goNext();
    });
    return () => {
      current = false;
    };
    // The step's own beginning asks, nothing later.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return open;
}
