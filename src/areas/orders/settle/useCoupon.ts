import { addToast, failAfter, ownText, stillMember } from "lib-native";
import { useRef, useState } from "react";

import type { CouponCode, CouponPrice } from "../../../store/orderRecords";
import type { AppliedCoupon } from "./checkoutSums";

type Id = number | string | undefined;

/** What the coupon does for a plan; nothing where it may not be used with it. */
type AskPrice = (coupon: CouponCode, planId: Id) => Promise<CouponPrice | undefined>;

/** So long an order waits for what its coupon is worth. */
const patience = 30_000;

/**
 * What the coupon of a checkout is worth. Of several checks under way, only the newest changes anything.
 * `take` gets a coupon once it is found to be good.
 */
export function useCoupon(ask: AskPrice, take: (coupon: CouponCode) => void) {
  const newest = useRef(0);
  const [applied, setApplied] = useState<AppliedCoupon>();
  const [checking, setChecking] = useState(false);

  const voidChecks = () => {
    newest.current++;
    setChecking(false);
  };

  const worthOf = (
    { code, couponApplication }: CouponCode,
    planId: Id,
    price: CouponPrice | undefined,
  ): AppliedCoupon | undefined => price && { ...price, code, planId, couponApplication };

  /** Asks for one plan after the other; the coupon is worth what it is worth for the last one. */
  const check = async (coupon: CouponCode, ...planIds: Id[]): Promise<boolean> => {
    const number = ++newest.current;
    const isThere = stillMember();
    // After a logout the next question would lead to the login page.
    const isWanted = async () => (await isThere()) && number === newest.current;
    const askAll = async () => {
      let price: CouponPrice | undefined;
      for (const planId of planIds) {
        // The request layer has told the person what failed on its way.
        price = (await isWanted()) ? await ask(coupon, planId).catch(() => undefined) : undefined;
      }
      return price;
    };

    setChecking(true);
    const price = await failAfter(patience, askAll()).catch(async () => {
      if (await isWanted()) addToast(ownText("loadFailed"));
    });
    const isSame = await isThere();
    if (number !== newest.current) return false;
    const isGood = !!price && isSame;
    voidChecks();
    if (!isGood) return false;
    setApplied(worthOf(coupon, planIds.at(-1), price));
    take(coupon);
    return true;
  };

  /** What the coupon in use is worth by now; what the member chooses meanwhile comes first. */
  const renew = async (coupon: CouponCode, planId: Id) => {
    const number = newest.current;
    const worth = worthOf(coupon, planId, await ask(coupon, planId));
    if (number === newest.current) setApplied(worth);
    return worth;
  };

  const drop = () => {
    voidChecks();
    setApplied(undefined);
  };

  return { applied, checking, check, renew, voidChecks, drop };
}
