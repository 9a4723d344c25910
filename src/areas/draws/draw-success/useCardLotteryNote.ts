import { keyValueStore } from "lib-native";
import { useEffect } from "react";

import { today } from "../../campaigns/onceADay";
import { checkCardLotteryStatusKey, useCardLotteryStatus } from "../../credit/creditQueries";

/** Notes for the credit tab that a member card has been won, which it tells once that day. */
export function useCardLotteryNote(): void {
  const reply = useCardLotteryStatus().data;

  useEffect(() => {
    const { lotteryActive, lotteryDialog } = reply?.payload ?? {};
    if (reply?.code !== 0 || !lotteryActive || !lotteryDialog) return;
    const note = async () => {
      if ((await keyValueStore.getItem(checkCardLotteryStatusKey)) !== today()) {
        await keyValueStore.setItem(checkCardLotteryStatusKey, today());
      }
    };
    note().catch(() => undefined);
  }, [reply]);
}
