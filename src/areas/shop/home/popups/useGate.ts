import { useEffect, useEffectEvent, useState } from "react";

/** Asks once, when a pop-up's step begins, whether it may show; where it may not, the next one follows. */
export function useGate(mayShow: () => Promise<boolean>, goNext: () => void): boolean {
  const [open, setOpen] = useState(false);

  const ask = useEffectEvent(() =>
    mayShow()
      // A phone that cannot keep the date would show the same pop-up at every start.
      .catch(() => false)
      .then((may) => {
        if (may) setOpen(true);
        else goNext();
      }),
  );
  useEffect(() => void ask(), []);

  return open;
}
