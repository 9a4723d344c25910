import {
  onNextMember,
  receiverIn,
  recordsOf,
  useOwnPlace,
  useSending,
  type ApiEnvelope,
} from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { dispatchReceiverList } from "../../../store/actions/address";
import { dispatchSettle, type SkuOrder } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import type { CheckoutInfo } from "../../../store/orderRecords";
import { useNewLogin } from "../../../visit/useNewLogin";
import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { choicesOf, type CheckoutChoices } from "./choices";
import { orderOf } from "./purchase";

const readBook = () => legacyStore.dispatch(dispatchReceiverList());

/**
 * What the server offers, and what the member chooses of it. The choices outlive each new reading, and
 * a login that has run out; the next member finds nothing of them.
 */
export function useCheckout(purchase: SkuOrder | undefined) {
  const { leave } = useOwnPlace();
  /** An order that was on its way as the page opened may have left nothing for this one. */
  const [followsOrder] = useState(useSending(orderOf(purchase)));

  /** The server's last answer; another reading may be under way as an order leaves. */
  const newest = useRef<ApiEnvelope<CheckoutInfo | undefined>>(undefined);
  const { data, failed, retry, refresh } = useVisitData(async () => {
    const reply = await legacyStore.dispatch(dispatchSettle(purchase));
    newest.current = reply;
    if (followsOrder && reply.code !== 0 && reply.code !== -2) leave();
    return acceptedPayload(reply);
  });

  const [choices, setChoices] = useState<CheckoutChoices>();
  if (data && data !== choices?.info) setChoices(choicesOf(data, choices));
  useEffect(() => onNextMember(() => setChoices(undefined)), []);

  const change = (part: Partial<CheckoutChoices>) =>
    setChoices((now) => now && { ...now, ...part });

  const takeBook = ({ code, payload }: Awaited<ReturnType<typeof readBook>>) => {
    if (code !== 0) return;
    const book = recordsOf(payload?.content);
    setChoices((now) => now && { ...now, receiver: receiverIn(book, now.receiver) });
  };
  // The request layer has told the person what failed on its way.
  const checkReceiver = () => readBook().then(takeBook, () => undefined);
  const start = useEffectEvent(checkReceiver);
  useEffect(() => void start(), []);
  useNewLogin(() => void checkReceiver());

  const visit = {
    /** The server's newest answer, for the page as well; nothing where it got lost. */
    readAnew: async () => {
      const former = newest.current;
      await refresh();
      return newest.current === former ? undefined : newest.current;
    },
    newest: () => newest.current?.payload ?? {},
    checkReceiver,
  };
  return { choices: data && choices, change, failed, retry, visit };
}

export type CheckoutVisit = ReturnType<typeof useCheckout>["visit"];
