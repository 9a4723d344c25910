import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpPost,
  message,
  readAnew,
  type ApiEnvelope,
  type Records,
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

export const useLotteryInfo = () => useQuery<Reply<LotteryInfo>>({ queryKey: [infoKey] });

export const clearLotteryInfo = () => defaultQueryClient.invalidateQueries({ queryKey: [infoKey] });

/** How a draw is paid; the server decides by what the member has agreed to. */
export interface DrawPayment {
  free?: boolean;
  orderFree: boolean;
}

export const drawPrize = (payment: DrawPayment) =>
  httpPost<LotteryDrawResult | null | undefined>("/api/v2/member/lottery/lottery-v5", {
    ...payment,
  });

/** Tells whether a draw has taken place. */
export const lotteryRecords: Records = {
  title: () => message("5GcE8i"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [listKey] }),
};

export const flushLotteryList = () => readAnew(listKey);

export const useLotteryList = () => useQuery<Reply<LotteryRecord[]>>({ queryKey: [listKey] });
