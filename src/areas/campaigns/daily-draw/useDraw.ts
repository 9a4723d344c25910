import { useIsFocused } from "@react-navigation/native";
import { addToast, ownText, refreshCoins, stillMember, useWrite } from "lib-native";
import { useEffect, useRef, useState } from "react";

import { lightAt, stepTime, type BoardPrize } from "./board";
import {
  clearLotteryInfo,
  drawPrize,
  flushLotteryList,
  lotteryRecords,
  type DrawPayment,
  type LotteryDrawResult,
} from "./lottery";

export interface Draw {
  /** The cell that is lit: while the light runs, and until the result has been closed. */
  lit?: BoardPrize;
  /** What was won, once the light rests. */
  result?: LotteryDrawResult;
  /** The last draw took one of the day's free places. */
  tookPlace: boolean;
  /** From the confirmation until the result is closed, or the draw has failed. */
  isBusy: boolean;
  start: (payment: DrawPayment) => Promise<unknown>;
  close: () => void;
}

const wonText = ({ prizeThaiName = "" }: LotteryDrawResult) =>
  ownText("won", { prize: prizeThaiName });

/** One draw at a time: the request, the running light, the result. */
export function useDraw(): Draw {
  const light = useRef<ReturnType<typeof setInterval>>(undefined);
  const [isRunning, setIsRunning] = useState(false);
  const [lit, setLit] = useState<BoardPrize>();
  const [result, setResult] = useState<LotteryDrawResult>();
  const [tookPlace, setTookPlace] = useState(false);

  /** Tells the member who leaves too early what they have won. */
  const tellUnread = useRef<() => void>(undefined);
  const isFocused = useIsFocused();

  useEffect(
    () => () => {
      clearInterval(light.current);
      tellUnread.current?.();
    },
    [],
  );
  useEffect(() => {
    if (result && isFocused) tellUnread.current = undefined;
  }, [result, isFocused]);

  const run = (won: LotteryDrawResult) => {
    const isThere = stillMember();
    tellUnread.current = () => void isThere().then((isSame) => isSame && addToast(wonText(won)));
    let step = 0;
    setIsRunning(true);
    light.current = setInterval(() => {
      const now = lightAt(step, won.prizeContent ?? "");
      setLit(now.lit);
      step += 1;
      if (!now.rests) return;
      clearInterval(light.current);
      setResult(won);
    }, stepTime);
  };

  const [start, sending] = useWrite("daily draw", (payment: DrawPayment) => ({
    send: () => drawPrize(payment),
    changes: () => Promise.all([clearLotteryInfo(), flushLotteryList(), refreshCoins()]),
    records: lotteryRecords,
    spent: () => setTookPlace(payment.orderFree),
    done: ({ payload, message }) => (payload?.prizeContent ? wonText(payload) : message),
    next: ({ payload, message }) => {
      if (payload?.prizeContent) run(payload);
      else if (message) addToast(message);
    },
    // Behind the result stands what the next draw costs.
    waits: true,
  }));

  const close = () => {
    setIsRunning(false);
    setLit(undefined);
    setResult(undefined);
  };

  return { lit, result, tookPlace, isBusy: sending || isRunning, start, close };
}
