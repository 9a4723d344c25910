import {
  flushReceiveAddressList,
  isSameSum,
  message,
  navigate,
  navigationRef,
  showWithdraw,
  useBackOrNewDay,
  useCurrentUserLogin,
  useOwnPlace,
  useStillOpen,
  useTerms,
  useWrite,
} from "lib-native";

import { dispatchCreate, type SkuOrder } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import type { CouponCode } from "../../../store/orderRecords";
import { acceptedPayload } from "../../../visit/useVisitData";
import { flushCart } from "../cart/cartInfo";
import { flushOrderItemListQuery, myOrders } from "../order-list/orderItemListQuery";
import type { AppliedCoupon } from "./checkoutSums";
import { choicesOf, termsOf, type CheckoutChoices } from "./choices";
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

function isCheckoutInFront(purchase: SkuOrder | undefined): boolean {
  const { name, params } = navigationRef.getCurrentRoute() ?? {};
  return name === "SettlePage" && orderOf(purchaseOf(params as SettleParams)) === orderOf(purchase);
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
  const shown = termsOf(choices, applied, isShowWithdraw);

  /** The checkout as it is now, with all that is chosen in it and still on offer. */
  const read = async () => {
    const reply = await visit.readAnew();
    const info = reply && acceptedPayload(reply);
    // The cart beneath shows the same lines.
    if (!purchase && info && !isSameSum(info.orders, choices.info.orders)) void flushCart();
    return { reply, now: info && choicesOf(info, choices) };
  };
  const price = async (now: CheckoutChoices) => {
    const worth = now.coupon ? await renew(now.coupon, now.planId) : undefined;
    return termsOf(now, worth, isShowWithdraw);
  };

  /** Nothing where the answer got lost, or where there is nothing left to order: then the page closes. */
  const askNow = async () => {
    const { reply, now } = await read();
    if (now) return price(now);
    if (!reply || reply.code === 0 || reply.code === -2) return undefined;
    void flushCart();
    leave();
    return undefined;
  };
  const { isSameNow } = useTerms(shown, askNow);

  /** What was refused may come from offers, a coupon or an address that are gone. */
  const beginAnew = () => {
    void flushReceiveAddressList();
    return Promise.all([askNow(), visit.checkReceiver()]);
  };

  const [create, creating] = useWrite(orderOf(purchase), (receiverId: number | string) => ({
    prepare: isSameNow,
    send: () => {
      const form = orderFormOf(purchase, visit.newest(), { ...choices, receiverId });
      return legacyStore.dispatch(dispatchCreate(form));
    },
    changes: () => Promise.all([flushCart(), flushOrderItemListQuery()]),
    records: myOrders,
    // Whoever comes back finds the checkout as they have filled it in.
    spent: () => undefined,
    done: (reply) => {
      // Whoever has come back to this checkout meanwhile goes on from there.
      if (!isCheckoutInFront(purchase)) return message("V2GTMn");
      pay(reply);
      return undefined;
    },
    next: pay,
    // The request layer has told why.
    refused: ({ code }) => (code !== -2 && isOpen() ? beginAnew() : undefined),
  }));

  useBackOrNewDay(async () => {
    const { now } = await read();
    if (now && !isSameSum(termsOf(now, applied, isShowWithdraw), shown)) await price(now);
  }, creating);

  return [create, creating] as const;
}
