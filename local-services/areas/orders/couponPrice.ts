import type { OrderCoupon } from "../../coupons";
import { satang } from "../../ledger";
import type { CheckoutPlan } from "./offers";

export interface CouponPrice {
  /** The down payment once the coupon is taken off; product discounts are still in it. */
  downPaymentAmount: number;
  couponAmount: number;
}

/** What a coupon does for a plan, or why it does nothing. */
export function priceWith(
  coupon: OrderCoupon | undefined,
  plan: CheckoutPlan,
): CouponPrice | string {
  if (!coupon) return "ไม่พบคูปองนี้";
  const { value, from, application } = coupon;
  if (plan.totalAmount < from) return `คูปองนี้ใช้ได้เมื่อซื้อครบ ${from} บาท`;
  const due = satang(plan.downPaymentAmount - plan.discount);
  if (application === "LAST_PAYMENT") {
    if (!plan.periods) return "คูปองนี้ใช้ได้กับการผ่อนชำระเท่านั้น";
    const couponAmount = Math.min(value, plan.average);
    return { downPaymentAmount: plan.downPaymentAmount, couponAmount };
  }
  if (application === "AMOUNT") {
    const share = Math.min(due, satang((value * plan.rate) / 100));
    return { downPaymentAmount: satang(plan.downPaymentAmount - share), couponAmount: value };
  }
  if (due <= 0) return "แผนนี้ไม่มีเงินดาวน์ให้ใช้คูปอง";
  const couponAmount = Math.min(value, due);
  return { downPaymentAmount: satang(plan.downPaymentAmount - couponAmount), couponAmount };
}
