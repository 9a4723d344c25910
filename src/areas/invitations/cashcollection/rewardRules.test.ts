/*
 * Pins down the rules behind the invitation page without drawing it: what stands in the way of a
 * withdrawal, which price rows appear, and which reward is offered. Each rule is a plain function
 * from account fields to a text, to rows or to a kind of reward.
 */
import type { CashCollectionInfo, DirectRewards } from "../cashCollection";
import { directRewardOf, priceRows, withdrawalObstacle } from "./rewardRules";

const account = (
  balanceAmount?: number,
  more: CashCollectionInfo = {},
  cooperationUser = false,
) => ({
  spreadShareInfo: { balanceAmount, cooperationUser },
  ...more,
});
/**
 * The missing amount is not worked out from the other two: 100 less 44 would be 56, but the text
 * says 1,056, as given here.
 */
const least = { shareWithdrawBalanceMinAmount: 100, missingAmount: 1056 };

// The minimum is judged before partnership, so a partner with 44 is told of the shortfall. A
// balance of 0 meets no obstacle, even below the minimum.
test.each<[string, CashCollectionInfo, string | undefined]>([
  ["below the minimum", account(44, least), "คุณยังขาด 1,056฿ ถึงจะได้รับ"],
  ["below the minimum, a partner", account(44, least, true), "คุณยังขาด 1,056฿ ถึงจะได้รับ"],
  ["exactly the minimum", account(100, least), undefined],
  ["a partner", account(100, least, true), "สมาชิกพาร์ทเนอร์ไม่สามารถรับเงินสดได้"],
  ["no balance", account(0, least), undefined],
  ["no minimum", account(5), undefined],
  ["nothing known", {}, undefined],
])("withdrawal with %s: %#", (_, info, obstacle) => {
  expect(withdrawalObstacle(info)).toBe(obstacle);
});

test("the server's bands take the place of the fixed ones, even when there are none", () => {
  // The number at the end of a field names its band, counted from 1: _2 fills the second row and
  // _7 the seventh.
  const fixed = { shareRegisterOneAmount_2: 1500, shareAuthenOneAmount_7: 50 };
  expect(priceRows(fixed)).toHaveLength(7);
  expect(priceRows(fixed)[1]).toEqual(["200-999", "1,500", ""]);
  expect(priceRows(fixed)[6]).toEqual(["10000", "", "50"]);
  const arrays = { shareRegisterNumRange: ["1-9"], shareRegisterOneAmountArr: [3] };
  // The longest list sets the number of rows: two application prices against one range give a
  // second row with blanks.
  expect(priceRows({ ...fixed, ...arrays, shareAuthenOneAmountArr: [20, 2000] })).toEqual([
    ["1-9", "3", "20"],
    ["", "", "2,000"],
  ]);
  // An empty list still counts as the server's bands, so the seven fixed rows do not come back.
  expect(priceRows({ ...fixed, shareAuthenOneAmountArr: [] })).toEqual([]);
});

// Both rights are needed before anything is offered; only then do the campaigns decide which kind.
test.each([
  // may have cash, may have a coupon, cash campaign, coupon campaign
  [true, true, true, true, "choice"],
  [true, true, true, false, "ThaiBaht"],
  [true, true, false, true, "FreeCoupon"],
  [true, true, false, false, undefined],
  [true, false, true, true, undefined],
  [false, true, true, true, undefined],
])("reward for newcomers with %s, %s, %s, %s: %s", (cash, coupon, forCash, forCoupon, offer) => {
  const rewards: DirectRewards = {
    hasNewRegisterReceived100ThaiBahtReward: cash,
    hasNewRegisterReceivedFreeCouponReward: coupon,
    hasNewRegisterReceived100ThaiBahtRewardActivity: forCash,
    hasNewRegisterReceivedFreeCouponRewardActivity: forCoupon,
  };
  expect(directRewardOf(rewards)).toBe(offer);
});
