import {
  compareAmounts,
  isAmount,
  isRecord,
  multiplyAmounts,
  recordsOf,
  type Amount,
} from "lib-native";

import type { InstalmentPlan, InstalmentTable } from "../../../store/productRecords";

/** Positions in a product's table: of the down-payment rate, and of the plan within it. */
export interface PlanChoice {
  rate: number;
  plan: number;
}

export const firstChoice: PlanChoice = { rate: 0, plan: 0 };

/** Where the whole price is paid at once. */
export const fullPriceRate = "100";

type Table = InstalmentTable | null | undefined;

/** The down-payment percentages on offer, the lowest first. */
export const rateKeys = (table: Table): string[] =>
  isRecord(table) ? Object.keys(table).sort((a, b) => Number(a) - Number(b)) : [];

/** The plans of one SKU at one rate, in the server's order. */
export function plansAt(table: Table, rate: number, skuKey: string): InstalmentPlan[] {
  const key = rateKeys(table)[rate];
  const plans = key === undefined ? undefined : table?.[key]?.MONTHS;
  return plans && Object.hasOwn(plans, skuKey) ? recordsOf(plans[skuKey]) : [];
}

/** With credit features a member chooses; everybody else pays as much as possible at once. */
export function chosenPlan(
  table: Table,
  skuKey: string,
  choice: PlanChoice,
  isCredit: boolean,
): InstalmentPlan | undefined {
  return isCredit
    ? plansAt(table, choice.rate, skuKey)[choice.plan]
    : plansAt(table, rateKeys(table).length - 1, skuKey)[0];
}

/** What the product page shows and sends; whatever no plan gives is empty. */
export interface PlanAmounts {
  downPaymentMoney: Amount;
  downPaymentMarketPrice: Amount;
  /** What is paid each month. */
  downPeriods: Amount;
  /** For how long, such as "12เดือน". */
  downPeriodsM: string;
  downPaymentId: number | "";
  productPrice: Amount;
  productMarketPrice: Amount;
}

export const times = (amount: Amount, quantity: number): Amount =>
  isAmount(amount) ? multiplyAmounts(amount, quantity) : "";

/** A price of nothing is no price. */
const priceTimes = (amount: Amount, quantity: number): Amount =>
  compareAmounts(amount, 0) === 0 ? "" : times(amount, quantity);

export const periodsText = (plan?: InstalmentPlan) =>
  `${plan?.periods ?? ""}${plan?.instalmentName ?? ""}`;

export const amountsOf = (plan: InstalmentPlan | undefined, quantity: number): PlanAmounts => ({
  downPaymentMoney: times(plan?.downPaymentAmount, quantity),
  downPaymentMarketPrice: priceTimes(plan?.downPaymentMarketPrice, quantity),
  downPeriods: times(plan?.average, quantity),
  downPeriodsM: periodsText(plan),
  downPaymentId: plan?.id ?? "",
  productPrice: priceTimes(plan?.productPrice, quantity),
  productMarketPrice: priceTimes(plan?.productMarketPrice, quantity),
});
