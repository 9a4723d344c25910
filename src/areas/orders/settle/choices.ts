import { recordsOf, type ReceiverAddress } from "lib-native";

import type { CheckoutInfo, CouponCode, PayMethod } from "../../../store/orderRecords";
import { findPlan, lineAmountOf, plansOf, sumsOf, type AppliedCoupon } from "./checkoutSums";

/** What a member has chosen in a checkout, and the offers that it was chosen from. */
export interface CheckoutChoices {
  info: CheckoutInfo;
  planId?: number | string;
  /** The pay method that the plan was selected under. */
  method?: PayMethod;
  /** The one that further plans are selected under. */
  payMethod?: PayMethod;
  /** The member has had a choice of pay methods: the way back from the full price stays open. */
  hadMethods?: boolean;
  /** Null for no coupon. */
  coupon: CouponCode | null;
  receiver?: ReceiverAddress;
  memo: string;
}

/** New offers change nothing that has been chosen, as far as it is still among them. */
export function choicesOf(info: CheckoutInfo, former?: CheckoutChoices): CheckoutChoices {
  const coupons = recordsOf(info.couponCodes);
  const held = coupons.find(({ code }) => code === former?.coupon?.code);
  const keepsPlan = former && findPlan(plansOf(info), former.planId);
  const { instalmentMethodId: planId, instalmentDefaultType: method } = info;
  return {
    ...(keepsPlan ? former : { planId, method, payMethod: method }),
    info,
    coupon: former?.coupon === null ? null : (held ?? coupons[0] ?? null),
    receiver: former?.receiver ?? info.defaultReceiver ?? undefined,
    memo: former?.memo ?? "",
  };
}

export const linesOf = ({ orders }: CheckoutInfo) =>
  recordsOf(orders).flatMap(({ orderItemsVo }) => recordsOf(orderItemsVo));

/** What the member agrees to by ordering: the lines, the plan, and what they come to. */
export function termsOf(
  { info, planId, coupon }: CheckoutChoices,
  applied: AppliedCoupon | undefined,
  isShowWithdraw: boolean,
) {
  const plan = findPlan(plansOf(info), planId);
  return {
    planId: plan?.instalmentJsonVo.id,
    coupon: coupon?.code,
    lines: linesOf(info).map(({ sn, productId, specifications, quantity }) => {
      const amount = lineAmountOf(plan, sn, isShowWithdraw);
      return { productId, specifications, quantity, amount };
    }),
    sums: sumsOf(plan?.instalmentJsonVo, applied, false),
  };
}
