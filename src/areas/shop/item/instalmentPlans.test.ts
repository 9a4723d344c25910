/*
 * Checks how a plan is picked from an instalment table and how its amounts are worked out. One
 * small table serves the picking tests; malformed tables and a single offer are built where
 * needed.
 */
import type { InstalmentPlan } from "../../../store/productRecords";
import { amountsOf, chosenPlan, firstChoice, plansAt, rateKeys } from "./instalmentPlans";

const plan = (id: number): InstalmentPlan => ({ id });

/**
 * The ids tell rate and SKU apart, so an expected number names one place. Rate 0 has no plans for
 * "2,9", which one of the cases relies on.
 */
const table = {
  "100": { MONTHS: { "1,9": [plan(100)], "2,9": [plan(200)] } },
  "20": { MONTHS: { "1,9": [plan(20), plan(21)], "2,9": [plan(40), plan(41)] } },
  "0": { MONTHS: { "1,9": [plan(1)] } },
};

test.each([
  ["a member starts at the lowest rate", "1,9", firstChoice, true, 1],
  ["a member's choice", "1,9", { rate: 1, plan: 1 }, true, 21],
  ["the choice stays with another SKU", "2,9", { rate: 1, plan: 1 }, true, 41],
  ["a SKU without plans at that rate", "2,9", firstChoice, true, undefined],
  ["a plan beyond the list", "1,9", { rate: 0, plan: 1 }, true, undefined],
  ["a key that every object has", "constructor", firstChoice, true, undefined],
  ["everybody else pays the full price", "2,9", { rate: 1, plan: 1 }, false, 200],
])("%s", (_, skuKey, choice, isCredit, id) => {
  // With the rates sorted to 0, 20 and 100, the choice { rate: 1, plan: 1 } means the second plan
  // at 20: id 21 for "1,9", 41 for "2,9".
  expect(chosenPlan(table, skuKey, choice, isCredit)?.id).toBe(id);
});

test("rates stand in numeric order, and without a full price the highest one counts", () => {
  expect(rateKeys(table)).toEqual(["0", "20", "100"]);
  const { "0": none, "20": some } = table;
  // The highest rate left is 20, and its first plan is taken whatever the choice says.
  expect(chosenPlan({ "20": some, "0": none }, "1,9", firstChoice, false)?.id).toBe(20);
  for (const missing of [undefined, null, {}, []]) {
    expect(chosenPlan(missing as never, "1,9", firstChoice, false)).toBeUndefined();
  }
});

test("a malformed plan leaves the others standing", () => {
  const broken = { "20": { MONTHS: { "1,9": [null, plan(21)], "2,9": "none" } }, "50": null };
  expect(plansAt(broken as never, 0, "1,9")).toEqual([plan(21)]);
  expect(plansAt(broken as never, 0, "2,9")).toEqual([]);
  expect(plansAt(broken as never, 1, "1,9")).toEqual([]);
});

test("amounts are multiplied exactly; periods and plan id are not", () => {
  const offer = {
    id: 7,
    downPaymentAmount: 0,
    downPaymentMarketPrice: 0,
    average: 1234.35,
    periods: 12,
    instalmentName: "เดือน",
    productPrice: 12345.1,
  };
  // 3 × 1234.35 is 3703.05. A down payment of 0 stays 0, while a market price of 0 turns empty.
  expect(amountsOf(offer, 3)).toEqual({
    downPaymentMoney: 0,
    downPaymentMarketPrice: "",
    downPeriods: 3703.05,
    downPeriodsM: "12เดือน",
    downPaymentId: 7,
    productPrice: 37035.3,
    productMarketPrice: "",
  });
  // A set drops duplicates, so one empty text left over proves that all fields are empty.
  expect(new Set(Object.values(amountsOf(undefined, 3)))).toEqual(new Set([""]));
});
