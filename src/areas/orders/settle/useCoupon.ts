import { useRef, useState } from "react";

import type { CouponCode, CouponPrice } from "../../../store/orderRecords";
import type { AppliedCoupon } from "./checkoutSums";

type Id = number | string | undefined;

/** What the coupon does for a plan; nothing when it may not be used with it. */
type AskPrice = (coupon: CouponCode, planId: Id) => Promise<CouponPrice | undefined>;

/** The coupon of a checkout. Of several checks under way, only the newest changes anything. */
export function useCoupon(first: CouponCode | null, ask: AskPrice) {
  const newest = useRef(0);
  const [couponSelect, setCouponSelect] = useState(first);
  const [applied, setApplied] = useState<AppliedCoupon>();
  const [checking, setChecking] = useState(false);

  const voidChecks = () => {
    newest.current++;
    setChecking(false);
  };

  /** Asks for one plan after the other; the coupon is worth what it is worth for the last one. */
  const check = async (coupon: CouponCode, ...planIds: Id[]): Promise<boolean> => {
    const number = ++newest.current;
    setChecking(true);
    let price: CouponPrice | undefined;
    for (const planId of planIds) {
      // The request layer has told the person what failed on its way.
      price = await ask(coupon, planId).catch(() => undefined);
      if (number !== newest.current) return false;
    }
    setChecking(false);
    if (!price) return false;
    const { couponApplication } = coupon;
    setApplied({ ...price, planId: planIds.at(-1), couponApplication });
    setCouponSelect(coupon);
    return true;
  };

  const drop = () => {
    voidChecks();
    setApplied(undefined);
    setCouponSelect(null);
  };

  return { couponSelect, applied, checking, check, voidChecks, drop };
}
