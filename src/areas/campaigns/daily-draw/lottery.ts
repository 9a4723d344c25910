import { useMutation, useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpPost,
  message,
  refreshAll,
  refreshCoins,
  tellWhenLost,
  type ApiEnvelope,
} from "lib-native";

type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

export interface LotteryInfo {
  /** The member has a free draw of their own. */
  freeDraw?: boolean;
  /** The day's shared free places are open to the member. */
  orderFreeDraw?: boolean;
  activityRemainingNumber?: number;
  /** Coins for one draw. */
  everyVelko?: number | string;
}

export interface LotteryDrawResult {
  prizeContent?: string;
  prizeThaiName?: string;
  /** The last day on which it can be used. */
  prizeMaxTime?: string;
}

export interface LotteryRecord {
  id: number | string;
  prizeContent?: string;
  prizeThaiName?: string;
  winningTimeTh?: string;
}

const infoKey = "/api/v2/member/lottery/info-v5";
const listKey = "/api/v2/member/lottery/list";

/** A refusal takes nothing away that is known: the light of a draw may be running over it. */
const keepKnown = (known: unknown, reply: unknown) =>
  (reply as Reply<LotteryInfo>).code === 0 ? reply : (known ?? reply);

export const useLotteryInfo = (enabled = true) =>
  useQuery<Reply<LotteryInfo>>({ queryKey: [infoKey], enabled, structuralSharing: keepKnown });

export const clearLotteryInfo = () => defaultQueryClient.invalidateQueries({ queryKey: [infoKey] });

/** How a draw is paid; the server decides by what the member has agreed to. */
export interface DrawPayment {
  free?: boolean;
  orderFree: boolean;
}

/** Whoever hears the outcome finds the renewed draw information in place. */
export const useDrawPrize = () =>
  useMutation({
    mutationFn: async (payment: DrawPayment) => {
      try {
        return await tellWhenLost(
          httpPost<LotteryDrawResult | null>("/api/v2/member/lottery/lottery-v5", { ...payment }),
          refreshCoins,
          message("5GcE8i"),
        );
      } finally {
        await refreshAll(clearLotteryInfo());
      }
    },
  });

export const useLotteryList = () => useQuery<Reply<LotteryRecord[]>>({ queryKey: [listKey] });
