import { compareAmounts, Separateamount, strings } from "lib-native";

import type { CashCollectionInfo, DirectRewards, PriceTable } from "../cashCollection";

/** An amount with its unit; a figure that nobody sent leaves its place empty. */
export const figure = (value: number | string | null | undefined, unit: string) =>
  value === undefined || value === null ? "" : `${value}${unit}`;

/** Why the commission cannot be withdrawn now, as far as the account tells. */
export function withdrawalObstacle(info: CashCollectionInfo): string | undefined {
  const { balanceAmount, cooperationUser } = info.spreadShareInfo ?? {};
  const least = info.shareWithdrawBalanceMinAmount;
  // Without a balance, what is missing is not worked out, and the bank cards tell the rest.
  if (balanceAmount && least && compareAmounts(balanceAmount, least) < 0) {
    const amount = Separateamount(info.missingAmount);
    return strings("member_insufficient_amount_message", { amount });
  }
  return cooperationUser ? strings("member_cooperativeUsers_cannot_withdraw") : undefined;
}

const fixedRanges = [
  "1-199",
  "200-999",
  "1000-2999",
  "3000-4999",
  "5000-7999",
  "8000-9999",
  "10000",
] as const;

/** Each band of registrations with what a registration and an application bring in it. */
export function priceRows(prices: PriceTable): [range: string, ...amounts: (string | number)[]][] {
  const { shareAuthenOneAmountArr, shareRegisterOneAmountArr, shareRegisterNumRange } = prices;
  if (Array.isArray(shareAuthenOneAmountArr)) {
    return shareAuthenOneAmountArr.map((application, place) => [
      shareRegisterNumRange?.[place] ?? "",
      Separateamount(shareRegisterOneAmountArr?.[place]),
      Separateamount(application),
    ]);
  }
  return fixedRanges.map((range, place) => {
    const tier = (place + 1) as 1 | 2 | 3 | 4 | 5 | 6 | 7;
    return [
      range,
      Separateamount(prices[`shareRegisterOneAmount_${tier}`]),
      Separateamount(prices[`shareAuthenOneAmount_${tier}`]),
    ];
  });
}

/** What a press on the row for new registrations does; nothing where there is no such row. */
export function directRewardOf(rewards: DirectRewards | null | undefined) {
  if (
    !rewards?.hasNewRegisterReceived100ThaiBahtReward ||
    !rewards.hasNewRegisterReceivedFreeCouponReward
  ) {
    return undefined;
  }
  const cash = rewards.hasNewRegisterReceived100ThaiBahtRewardActivity;
  const coupon = rewards.hasNewRegisterReceivedFreeCouponRewardActivity;
  if (cash && coupon) return "choice";
  return cash ? "ThaiBaht" : coupon ? "FreeCoupon" : undefined;
}
