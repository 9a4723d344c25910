import type { OrderCoupon } from "../../coupons";
import { satang } from "../../ledger";
import type { CheckoutPlan } from "./offers";

export interface CouponPrice {
  /** The down payment once the coupon is taken off; product discounts are still in it. */
  downPaymentAmount: number;
  couponAmount: number;
}

const instalmentsOnly = "คูปองนี้ใช้ได้กับการผ่อนชำระเท่านั้น กรุณาเลือกผ่อนชำระ หรือเลือก “ไม่ใช้คูปอง”";
const nothingDown = "แผนนี้ไม่มีเงินดาวน์ให้ใช้คูปอง กรุณาเลือกแผนที่มีเงินดาวน์ หรือเลือก “ไม่ใช้คูปอง”";

/** What a coupon does for a plan, or why it does nothing and what helps. */
export function priceWith(
  coupon: OrderCoupon | undefined,
  plan: CheckoutPlan,
): CouponPrice | string {
  if (!coupon) return "ไม่พบคูปองนี้";
  const { value, from, application } = coupon;
  if (plan.totalAmount < from) return `คูปองนี้ใช้ได้เมื่อซื้อครบ ${from} บาท`;
  const due = satang(plan.downPaymentAmount - plan.discount);
  if (application === "LAST_PAYMENT") {
    if (!plan.periods) return instalmentsOnly;
    const couponAmount = Math.min(value, plan.average);
    return { downPaymentAmount: plan.downPaymentAmount, couponAmount };
  }
  if (application === "AMOUNT") {
    const share = Math.min(due, satang((value * plan.rate) / 100));
    return { downPaymentAmount: satang(plan.downPaymentAmount - share), couponAmount: value };
  }
  if (due <= 0) return nothingDown;
  const couponAmount = Math.min(value, due);
  return { downPaymentAmount: satang(plan.downPaymentAmount - couponAmount), couponAmount };
}
