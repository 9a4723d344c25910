import { addToast, refreshCoins, useStillOpen } from "lib-native";
import { useEffect, useRef, useState } from "react";

import { lightAt, stepTime, type BoardPrize } from "./board";
import { useDrawPrize, type DrawPayment, type LotteryDrawResult } from "./lottery";

export interface Draw {
  /** The cell that is lit: while the light runs, and until the result has been closed. */
  lit?: BoardPrize;
  /** What was won, once the light rests. */
  result?: LotteryDrawResult;
  /** The last draw took one of the day's free places. */
  tookPlace: boolean;
  /** From the confirmation until the result is closed, or the draw has failed. */
  isBusy: () => boolean;
  start: (payment: DrawPayment) => Promise<void>;
  close: () => void;
}

/** One draw at a time: the request, the running light, the result. */
export function useDraw(): Draw {
  const prize = useDrawPrize();
  const isOpen = useStillOpen();
  const busy = useRef(false);
  const light = useRef<ReturnType<typeof setInterval>>(undefined);
  /** The balance shows a draw only once its result has been seen. */
  const coinsWait = useRef(false);
  const [lit, setLit] = useState<BoardPrize>();
  const [result, setResult] = useState<LotteryDrawResult>();
  const [tookPlace, setTookPlace] = useState(false);

  const showCoins = () => {
    if (coinsWait.current) void refreshCoins();
    coinsWait.current = false;
  };

  useEffect(
    () => () => {
      clearInterval(light.current);
      if (coinsWait.current) void refreshCoins();
    },
    [],
  );

  const run = (won: LotteryDrawResult) => {
    let step = 0;
    light.current = setInterval(() => {
      const now = lightAt(step, won.prizeContent ?? "");
      setLit(now.lit);
      step += 1;
      if (!now.rests) return;
      clearInterval(light.current);
      setResult(won);
    }, stepTime);
  };

  const start = async (payment: DrawPayment) => {
    if (busy.current) return;
    busy.current = true;
    try {
      const { code, message, payload } = await prize.mutateAsync(payment);
      if (code !== 0 || !payload?.prizeContent) {
        if (message) addToast(message);
        // Coins that were shown may have been spent elsewhere.
        void refreshCoins();
        busy.current = false;
        return;
      }
      coinsWait.current = true;
      if (!isOpen()) return showCoins();
      setTookPlace(payment.orderFree);
      run(payload);
    } catch {
      // The request layer has told the person what failed on its way.
      busy.current = false;
    }
  };

  const close = () => {
    setLit(undefined);
    setResult(undefined);
    busy.current = false;
    showCoins();
  };

  return { lit, result, tookPlace, isBusy: () => busy.current, start, close };
}
