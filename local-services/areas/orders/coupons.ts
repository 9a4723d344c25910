import type { CheckoutPlan } from "./offers";
import { satang } from "./offers";

export interface Coupon {
  id: number;
  code: string;
  ccouponName: string;
  couponDesc: string;
  beginDate: string;
  endDate: string;
  superCategoryId: number;
  /** What it reduces: the down payment, the total or the last instalment. */
  couponApplication: "DOWN_PAYMENT" | "AMOUNT" | "LAST_PAYMENT";
  /** Baht. */
  value: number;
  /** The least total that it is good for. */
  from: number;
}

const daysFromNow = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

/** What is running now; each is good for any number of orders. */
export function newCoupons(): Coupon[] {
  const valid = {
    beginDate: daysFromNow(-10),
    endDate: daysFromNow(50),
    superCategoryId: 0,
  };
  return [
    {
      id: 501,
      code: "LUMORA100",
      ccouponName: "ลดทั้งร้าน 100 บาท",
      couponDesc: "100฿",
      couponApplication: "AMOUNT",
      value: 100,
      from: 1000,
      ...valid,
    },
    {
      id: 502,
      code: "DOWN50",
      ccouponName: "ช่วยดาวน์ 50 บาท",
      couponDesc: "50฿",
      couponApplication: "DOWN_PAYMENT",
      value: 50,
      from: 500,
      ...valid,
    },
    {
      id: 503,
      code: "LAST200",
      ccouponName: "ลดงวดสุดท้าย 200 บาท",
      couponDesc: "200฿",
      couponApplication: "LAST_PAYMENT",
      value: 200,
      from: 5000,
      ...valid,
    },
  ];
}

export interface CouponPrice {
  /** The down payment once the coupon is taken off; product discounts are still in it. */
  downPaymentAmount: number;
  couponAmount: number;
}

/** What a coupon does for a plan, or why it does nothing. */
export function priceWith(coupon: Coupon | undefined, plan: CheckoutPlan): CouponPrice | string {
  if (!coupon) return "ไม่พบคูปองนี้";
  const { value, from, couponApplication } = coupon;
  if (plan.totalAmount < from) return `คูปองนี้ใช้ได้เมื่อซื้อครบ ${from} บาท`;
  const due = satang(plan.downPaymentAmount - plan.discount);
  if (couponApplication === "LAST_PAYMENT") {
    if (!plan.periods) return "คูปองนี้ใช้ได้กับการผ่อนชำระเท่านั้น";
    const couponAmount = Math.min(value, plan.average);
    return { downPaymentAmount: plan.downPaymentAmount, couponAmount };
  }
  if (couponApplication === "AMOUNT") {
    const share = Math.min(due, satang((value * plan.rate) / 100));
    return { downPaymentAmount: satang(plan.downPaymentAmount - share), couponAmount: value };
  }
  if (due <= 0) return "แผนนี้ไม่มีเงินดาวน์ให้ใช้คูปอง";
  const couponAmount = Math.min(value, due);
  return { downPaymentAmount: satang(plan.downPaymentAmount - couponAmount), couponAmount };
}
