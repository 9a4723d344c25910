import { compareAmounts } from "lib-native";

import type { CardTypeOffer, MemberCardInfo } from "./cardQueries";

/** What stands between a member and any card, paid in whatever way. */
type Obstacle = "verify" | "notPassed" | "barred" | "papers";

function obstacleTo({ condition }: MemberCardInfo): Obstacle | undefined {
  if (!condition?.memberAuthInfo) return "verify";
  if (!condition.memberAuthPass) return "notPassed";
  if (condition.blackUser) return "barred";
  return condition.information ? "papers" : undefined;
}

/** Where a press on one of the buy buttons leads; the special-price order names its card type. */
export function buyStep(info: MemberCardInfo, cardType?: string): Obstacle | "buy" | "waiting" {
  const free = info.canBuy || cardType === "DISCOUNT";
  return obstacleTo(info) ?? (free ? "buy" : "waiting");
}

export interface InviteBonus {
  balanceAmount?: number;
  exchangeBalanceMin?: number | null;
}

/** What becomes of an exchange once the member has confirmed it. */
export function exchangeStep(
  info: MemberCardInfo,
  chosen: CardTypeOffer | undefined,
  { balanceAmount, exchangeBalanceMin }: InviteBonus,
): Obstacle | "nothingChosen" | "rules" | "exchange" {
  const obstacle = obstacleTo(info);
  if (obstacle) return obstacle;
  if (!chosen?.name) return "nothingChosen";
  const enough =
    !!balanceAmount &&
    typeof exchangeBalanceMin === "number" &&
    compareAmounts(balanceAmount, exchangeBalanceMin) >= 0;
  return enough ? "exchange" : "rules";
}

/** How many more repayments on time a locked half-year card waits for. */
export const repaymentsLeft = (offers: CardTypeOffer[]) => offers[1]?.normalRepayment ?? 1;
