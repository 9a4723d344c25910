import { useRoute } from "@react-navigation/native";
import {
  acceptedPayload,
  flushReceiveAddressList,
  isSameSum,
  message,
  navigate,
  navigationRef,
  receiverIn,
  showWithdraw,
  useBackOrNewDay,
  useCurrentUserLogin,
  useOwnPlace,
  useStillOpen,
  useTerms,
  useWrite,
} from "lib-native";
import { useEffect, useRef } from "react";

import { dispatchCreate, type SkuOrder } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import type { CheckoutInfo, CouponCode } from "../../../store/orderRecords";
import { receiverShown } from "../address/addressBook";
import { flushCart } from "../cart/cartInfo";
import { flushOrderItemListQuery, myOrders } from "../order-list/orderItemListQuery";
import type { AppliedCoupon } from "./checkoutSums";
import { choicesOf, linesOf, termsOf, type CheckoutChoices } from "./choices";
import { orderFormOf, orderOf, purchaseOf, type SettleParams } from "./purchase";
import type { CheckoutVisit } from "./useCheckout";

interface OrderSettings {
  purchase?: SkuOrder;
  choices: CheckoutChoices;
  /** What the chosen coupon is worth, as the page shows it. */
  applied?: AppliedCoupon;
  renew: (
    coupon: CouponCode,
    planId: CheckoutChoices["planId"],
  ) => Promise<AppliedCoupon | undefined>;
  visit: CheckoutVisit;
}

/** The carts that open checkouts show: their tags by the page. */
const cartsShown = new Map<string, string | undefined>();

/** Whether the page in front shows what has been ordered. */
function isCheckoutInFront(purchase: SkuOrder | undefined, { cart }: CheckoutInfo): boolean {
  const { name, params, key = "" } = navigationRef.getCurrentRoute() ?? {};
  if (name !== "SettlePage") return false;
  const inFront = purchaseOf(params as SettleParams);
  if (orderOf(inFront) !== orderOf(purchase)) return false;
  return !!purchase || (!!cart?.tag && cartsShown.get(key) === cart.tag);
}

/** For whoever has gone on to something else: what has been ordered. */
function orderedText(info: CheckoutInfo): string {
  const [first, ...others] = linesOf(info);
  return `${message("V2GTMn")}: ${first?.name ?? ""}${others.length ? " …" : ""}`;
}

/** On to what has to be transferred. */
const pay = ({ payload }: Awaited<ReturnType<ReturnType<typeof dispatchCreate>>>) =>
  navigate("SettleResultPage", {
    sn: payload?.orderSns?.[0],
    id: payload?.instalmentMethodId,
  });

/** Orders what the checkout shows, at the sums that it shows; others come onto the page first. */
export function useOrder({ purchase, choices, applied, renew, visit }: OrderSettings) {
  const { leave } = useOwnPlace();
  const isOpen = useStillOpen();
  const isShowWithdraw = showWithdraw(useCurrentUserLogin().data?.payload);
  const agreedTo = (now: CheckoutChoices, worth: AppliedCoupon | undefined) => ({
    sums: termsOf(now, worth, isShowWithdraw),
    receiver: receiverShown(now.receiver),
  });
  const shown = agreedTo(choices, applied);

  const { key } = useRoute();
  const cartTag = choices.info.cart?.tag;
  useEffect(() => {
    cartsShown.set(key, cartTag);
    return () => void cartsShown.delete(key);
  }, [key, cartTag]);

  /** The checkout as it is now, with all that is chosen in it and still there. */
  const read = async () => {
    const [reply, book] = await Promise.all([visit.readAnew(), visit.readBook()]);
    const info = reply && acceptedPayload(reply);
    // The cart beneath shows the same lines.
    if (!purchase && info && !isSameSum(info.orders, choices.info.orders)) void flushCart();
    const now = info && book && choicesOf(info, choices);
    return { reply, now: now && { ...now, receiver: receiverIn(book, now.receiver) } };
  };
  const price = async (now: CheckoutChoices) =>
    agreedTo(now, now.coupon ? await renew(now.coupon, now.planId) : undefined);

  /** What the last press has read: by that the order leaves. */
  const newest = useRef(choices);
  /** Nothing where the answer got lost, or where there is nothing left to order: then the page closes. */
  const askNow = async () => {
    const { reply, now } = await read();
    if (now) {
      const terms = await price(now);
      newest.current = now;
      return terms;
    }
    if (!reply || reply.code === 0 || reply.code === -2) return undefined;
    void flushCart();
    leave();
    return undefined;
  };
  const { isSameNow } = useTerms(shown, askNow, {
    sumsOf: ({ sums }) => sums,
    receiverOf: ({ receiver }) => receiver,
  });

  /** What was refused may come from offers, a coupon or an address that are gone. */
  const beginAnew = () => {
    void flushReceiveAddressList();
    return askNow();
  };

  const [create, creating] = useWrite(orderOf(purchase), () => ({
    prepare: isSameNow,
    send: () => legacyStore.dispatch(dispatchCreate(orderFormOf(purchase, newest.current))),
    changes: () => Promise.all([flushCart(), flushOrderItemListQuery()]),
    records: myOrders,
    // Whoever comes back finds the checkout as they have filled it in.
    spent: () => undefined,
    done: (reply) => {
      const { info } = newest.current;
      // Whoever has come back to this checkout meanwhile goes on from there.
      if (!isCheckoutInFront(purchase, info)) return orderedText(info);
      pay(reply);
      return undefined;
    },
    next: pay,
    // The request layer has told why.
    refused: ({ code }) => (code !== -2 && isOpen() ? beginAnew() : undefined),
  }));

  useBackOrNewDay(async () => {
    const { now } = await read();
    if (now && !isSameSum(agreedTo(now, applied), shown)) await price(now);
  }, creating);

  return [create, creating] as const;
}
