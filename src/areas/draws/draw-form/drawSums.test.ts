/*
 * Checks the fee and the arriving amount of a draw with a card held, bought or absent, the bounds
 * of an amount, and which texts may be typed or count as amounts.
 */
import { amountOf, boundOf, mayBeTyped, quoteOf } from "./drawSums";

const terms = {
  availableWithdrawalBalance: 1000.5,
  minimumBorrowingAmount: 500,
  borrowingRate: 0.01,
  systemServiceAmount: 30,
  borrowingRate15: 0.0225,
  systemServiceAmount15: 45,
  cardAmount: 20,
  cardBuyAmount: 40,
};
/**
 * The sums ask only whether a card is there, so an empty object is enough.
 */
const held = { ...terms, withdrawalCard: {} };

test.each([
  ["with a card held", held, false, "7", "500", "15", "485"],
  ["with a card bought", terms, true, "7", "500", "15", "445"],
  ["without a card", terms, false, "7", "500", "35", "465"],
  [
    "for 15 days, at a rate of more than two decimals",
    terms,
    false,
    "15",
    "500.5",
    "56.26",
    "444.24",
  ],
  ["with a discount above the fee", { ...held, cardAmount: 50 }, false, "7", "500", "0", "500"],
] as const)("a draw %s", (_, offer, buyCard, period, amount, fee, received) => {
  // For the bought card, 500 × 0.01 + 30 is 35, less the discount of 20 makes a fee of 15, and 500
  // − 15 − 40 leaves 445.
  expect(quoteOf(offer, { amount, period, buyCard })).toEqual({ fee, received });
});

test("both bounds may be drawn; the upper one is the balance in whole baht", () => {
  // The balance of 1000.5 rounds to 1001, which is therefore still within.
  const bounds = ["499.99", "500", "1001", "1001.01"].map((amount) => boundOf(terms, amount));
  expect(bounds).toEqual(["below", "within", "within", "above"]);
  const broke = { availableWithdrawalBalance: -5, minimumBorrowingAmount: 0 };
  expect(boundOf(broke, "0.01")).toBe("above");
});

test("an empty field is nothing, a lone point no amount", () => {
  expect([amountOf(""), amountOf("."), amountOf("12.")]).toEqual(["0", undefined, "12."]);
  expect(["12.", ".5", "1.234", "1.2.3", "12a"].filter(mayBeTyped)).toEqual(["12.", ".5"]);
});
