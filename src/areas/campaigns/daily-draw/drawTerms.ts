import { compareAmounts, isAmount, message } from "lib-native";

import type { DrawPayment, LotteryInfo } from "./lottery";

const usualPrice = "1000";

/** One of the day's free places is there for the member. */
const hasPlace = ({ orderFreeDraw, activityRemainingNumber = 0 }: LotteryInfo) =>
  !!orderFreeDraw && activityRemainingNumber > 0;

const isFree = (info: LotteryInfo) => !!info.freeDraw || hasPlace(info);

export function canDraw(info: LotteryInfo, balance: number | string): boolean {
  if (isFree(info)) return true;
  const price = info.everyVelko ?? usualPrice;
  return isAmount(price) && isAmount(balance) && compareAmounts(price, balance) <= 0;
}

/** What the member is asked, and how the draw is paid once that is confirmed. */
export interface DrawQuestion {
  text: string;
  payment: DrawPayment;
}

export function questionOf(info: LotteryInfo): DrawQuestion {
  const price = `${message("kqqabS")}${info.everyVelko ?? ""}Velko ${message("S46S1q")}`;
  return {
    text: `${isFree(info) ? message("MbWv8F") : price}?`,
    payment: { free: info.freeDraw, orderFree: hasPlace(info) },
  };
}

/** What there is to spend: the day's free places, or coins. */
export function statusLine(info: LotteryInfo, balance: number | string): string {
  const { orderFreeDraw, activityRemainingNumber: left } = info;
  if (orderFreeDraw && (left ?? -1) >= 0) {
    return `${message("vKaDYa")}:${left} ${message("pDLm4n")}`;
  }
  return message("r/HKoa", { 0: balance });
}

/** How the next draw is paid; `tookPlace` after one on a free place. */
export function drawKindLine(info: LotteryInfo, tookPlace: boolean): string {
  const { freeDraw, orderFreeDraw, everyVelko } = info;
  const parts: string[] = [];
  if (freeDraw) parts.push(message("BaHr6J"));
  if (orderFreeDraw) parts.push(message(hasPlace(info) ? "BaHr6J" : "eY561m"));
  else if (tookPlace) parts.push(message("KYvwTi"));
  if (!freeDraw && !orderFreeDraw && !tookPlace) {
    parts.push(message("UDQMhM", { 0: everyVelko ?? usualPrice }));
  }
  // Both kinds of free draws are told in the same words.
  return [...new Set(parts)].join(" ");
}
