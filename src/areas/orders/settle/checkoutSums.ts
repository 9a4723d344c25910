import {
  addAmounts,
  compareAmounts,
  isRecord,
  multiplyAmounts,
  recordsOf,
  Separateamount,
  subtractAmounts,
  type Amount,
} from "lib-native";

import type {
  CheckoutInfo,
  CheckoutPlan,
  CheckoutPlans,
  CouponCode,
  CouponPrice,
  OrderItem,
  PlanEntry,
  ProductDiscount,
} from "../../../store/orderRecords";

type Id = number | string | undefined;

/** Ids of links are texts, those of replies mostly numbers. */
export const sameId = (a: Id, b: Id) => String(a) === String(b);

export interface PricedPlan extends PlanEntry {
  /** The percentage that is paid down. */
  rate: string;
}

/** What can be chosen: the plans that say what is paid, by their rates. */
export function plansOf({ instalmentsJson }: CheckoutInfo): CheckoutPlans | undefined {
  if (!isRecord(instalmentsJson)) return undefined;
  const plans: CheckoutPlans = {};
  for (const [rate, entries] of Object.entries(instalmentsJson as CheckoutPlans)) {
    const priced = recordsOf(entries).filter((entry) => isRecord(entry.instalmentJsonVo));
    if (priced.length) plans[rate] = priced;
  }
  return plans;
}

export function findPlan(plans: CheckoutPlans | null | undefined, id: Id): PricedPlan | undefined {
  for (const [rate, entries] of Object.entries(plans ?? {})) {
    const entry = entries.find(({ instalmentJsonVo }) => sameId(instalmentJsonVo.id, id));
    if (entry) return { rate, ...entry };
  }
  return undefined;
}

export const firstPlanId = (plans: CheckoutPlans | null | undefined, rate: string): Id =>
  plans && Object.hasOwn(plans, rate) ? plans[rate]![0]?.instalmentJsonVo.id : undefined;

/** A coupon's worth, which holds for the one plan that it was worked out for. */
export interface AppliedCoupon extends CouponPrice {
  code: string;
  planId: Id;
  couponApplication: CouponCode["couponApplication"];
}

export interface CheckoutSums {
  totalAmount: Amount;
  downPaymentAmount: Amount;
  discountDownpaymentAmountTotal: Amount;
  /** What is transferred now. */
  actualPay: Amount;
  couponAmount: Amount;
  couponApplication: CouponCode["couponApplication"];
  /** What is paid each month, and for how long; empty where nothing is. */
  monthly: string;
}

/**
 * The sums under a plan. While the coupon is asked about for a new plan, its former amount stays in
 * sight; once the answer is in, an amount for another plan counts no more.
 */
export function sumsOf(
  plan: CheckoutPlan | undefined,
  coupon: AppliedCoupon | undefined,
  checking: boolean,
): CheckoutSums {
  const { totalAmount = 0, downPaymentAmount = 0 } = plan ?? {};
  const discount = plan?.productDiscountDownpaymentAmountTotal ?? 0;
  const average = plan?.average ?? 0;
  const periods = plan?.periods ?? 0;
  const unit = plan?.instalmentDesc ?? "";
  const holds = !!coupon && sameId(coupon.planId, plan?.id);
  const shown = holds || checking ? coupon : undefined;
  return {
    totalAmount,
    downPaymentAmount,
    discountDownpaymentAmountTotal: discount,
    actualPay: subtractAmounts(holds ? coupon.downPaymentAmount : downPaymentAmount, discount),
    couponAmount: shown?.couponAmount ?? 0,
    couponApplication: shown?.couponApplication,
    monthly: !plan || unit === "F" ? "" : `${Separateamount(`${average}฿×${periods}`)}${unit}`,
  };
}

/** Whether the member's credit bears the instalments; what the coupon takes off helps. */
export function creditSuffices(
  creditBalance: Amount,
  plan: CheckoutPlan | undefined,
  couponAmount: Amount,
): boolean {
  const needBalance = multiplyAmounts(plan?.average, plan?.periods);
  return compareAmounts(addAmounts(creditBalance, couponAmount), needBalance) >= 0;
}

/** What one line costs under the plan: the price before its discount, and what is left of it. */
export function lineAmountOf(
  plan: Pick<PlanEntry, "orderJsonVos"> | undefined,
  sn: string,
  isShowWithdraw: boolean,
): { before?: Amount; now: Amount } | undefined {
  const line = recordsOf(plan?.orderJsonVos)
    .flatMap(({ orderItemsVo }) => recordsOf(orderItemsVo))
    .find((each) => each.sn === sn);
  if (!line) return undefined;
  const amount = isShowWithdraw ? line.downPayment : line.price;
  const discount = line.productDiscountDownpaymentAmount;
  return compareAmounts(discount, 0) > 0
    ? { before: amount, now: subtractAmounts(amount, discount) }
    : { now: amount };
}

/** The offers that hold for a line with so many pieces. */
export const offersFor = (
  { productId, quantity = 0 }: OrderItem,
  offers: ProductDiscount[] | null | undefined,
): string[] =>
  recordsOf(offers)
    .filter(
      ({ valid, productIds, productCount = 0 }) =>
        valid && productIds?.some((id) => sameId(id, productId)) && productCount <= quantity,
    )
    .map(({ discountDescribeText = "" }) => discountDescribeText);
