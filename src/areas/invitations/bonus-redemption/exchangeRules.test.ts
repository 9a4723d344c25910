/*
 * Checks the rules for turning commission into coins, coupons, credit limit or a direct pass. The
 * rules are plain functions of an account object and a choice, so nothing is drawn and no request
 * is made.
 */
import { affordable, openingChoice, stepCoins, typeCoins } from "./coinChoice";
import { couponObstacle } from "./couponChoice";
import { checkExchangeBalance, limitOptions, noOption } from "./offerCheck";

/**
 * The count of 121 differs from 80.5 × 1.5 = 120.75, so a result tells whether it came from the
 * server's count or from the rate.
 */
const info = {
  spreadShareInfo: { balanceAmount: 80.5 },
  exchangePointRate: 1.5,
  toPointsCount: 121,
};
const opened = openingChoice(info);

test("coins open at the server's count; only a change uses the rate", () => {
  expect(opened).toEqual({ amount: "80.5", coins: "121" });
  expect(typeCoins(opened, "80.5", info).coins).toBe("120.75");
});

// Refused text gives back the former choice itself. An empty field is accepted and counts as 0
// coins, while 81 exceeds 80.5 and becomes the whole balance.
test.each([
  ["1.25", { amount: "1.25", coins: "1.875" }],
  ["1.255", opened],
  ["1,0", opened],
  ["abc", opened],
  ["", { amount: "", coins: "0" }],
  ["81", { amount: "80.5", coins: "120.75" }],
])("typing %j", (text, choice) => {
  expect(typeCoins(opened, text, info)).toEqual(choice);
});

test("steps stay between 1 and the balance, and a shrunk balance lowers the amount", () => {
  const at = (amount: string) => ({ amount, coins: "" });
  // 80 + 1 = 81 is more than the balance, so the step ends at 80.5.
  expect(stepCoins(at("80"), 1, info).amount).toBe("80.5");
  expect(stepCoins(at("1"), -1, info).amount).toBe("1");
  // The lower limit looks at the amount before the step: 1 stays, but 1.5 still goes down to 0.5.
  expect(stepCoins(at("1.5"), -1, info).amount).toBe("0.5");
  const less = { ...info, spreadShareInfo: { balanceAmount: 10 } };
  expect(affordable(at("80"), less)).toEqual({ amount: "10", coins: "15" });
  expect(affordable(at("9"), less)).toEqual(at("9"));
});

// Two coupons cost 2 × 45 = 90, which a balance of exactly 90 still covers.
test.each([
  [90, 2, undefined],
  [89, 2, "ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ"],
  [0, 1, "ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ"],
])("%i baht for %i coupons at 45", (balanceAmount, quantity, obstacle) => {
  const exchangeCouponList = [{ key: "A", amount: "45" }];
  const account = { spreadShareInfo: { balanceAmount }, exchangeCouponList };
  expect(couponObstacle({ key: "A", quantity }, account)).toBe(obstacle);
});

const chosen = { key: 100, value: 1200 };
const both = { exchangeLimitButtonText: "limit", passDirectButtonText: "pass" };

// The key of the chosen option is its price, here 100. The direct pass is tested second, so its
// price is the one left in missing if both fail.
test.each([
  ["the exact price", { ...both, spreadAmountBalance: 300 }, { limit: chosen, passDirect: true }],
  [
    "enough for one of them",
    { ...both, spreadAmountBalance: 299 },
    { limit: chosen, missing: 300 },
  ],
  ["too little", { exchangeLimitButtonText: "limit", spreadAmountBalance: 99 }, { missing: 100 }],
  ["nothing", { passDirectButtonText: "pass", minPassDirectBalance: 0 }, { missing: 0 }],
])("with %s, only what the balance pays for goes on", (_, offer, check) => {
  expect(checkExchangeBalance({ minPassDirectBalance: 300, ...offer }, chosen)).toEqual(check);
});

test("without a choice the limit is not tested; options stand in the order of their price", () => {
  expect(checkExchangeBalance({ exchangeLimitButtonText: "limit" }, noOption)).toEqual({});
  expect(limitOptions({ exchangeLimitOptions: { 300: "4000", 50: 500 } })).toEqual([
    { key: 50, value: 500 },
    { key: 300, value: 4000 },
  ]);
});
