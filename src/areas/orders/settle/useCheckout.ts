import {
  acceptedPayload,
  receiverIn,
  useCurrentUserLogin,
  useMemberState,
  useNewLogin,
  useOwnPlace,
  useRetry,
  useSending,
  useVisitData,
  type ApiEnvelope,
} from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { dispatchSettle, type SkuOrder } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import type { CheckoutInfo } from "../../../store/orderRecords";
import { readAddressBook } from "../address/addressBook";
import { choicesOf, type CheckoutChoices } from "./choices";
import { orderOf } from "./purchase";

/**
 * What the server offers, and what the member chooses of it. The choices outlive each new reading, and
 * a login that has run out; the next member finds nothing of them.
 */
export function useCheckout(purchase: SkuOrder | undefined) {
  const { leave } = useOwnPlace();
  /** An order that was on its way as the page opened may have left nothing for this one. */
  const [followsOrder] = useState(useSending(orderOf(purchase)));

  /** The server's last answer. */
  const newest = useRef<ApiEnvelope<CheckoutInfo | undefined>>(undefined);
  const { data, failed, retry, refresh } = useVisitData(async () => {
    const reply = await legacyStore.dispatch(dispatchSettle(purchase));
    newest.current = reply;
    if (followsOrder && reply.code !== 0 && reply.code !== -2) leave();
    return acceptedPayload(reply);
  });

  const [choices, setChoices, isUnknown] = useMemberState<CheckoutChoices | undefined>(undefined);
  if (data && !isUnknown && data !== choices?.info) setChoices(choicesOf(data, choices));
  const { isError, refetch } = useCurrentUserLogin();
  // While that isn't known, a record that is there is a former one.
  const askWho = useRetry({ data: isUnknown ? undefined : true, isError, refetch });

  const change = (part: Partial<CheckoutChoices>) =>
    setChoices((now) => now && { ...now, ...part });

  /** The address book as it is now, and for the page the chosen address in it. */
  const readBook = async () => {
    const book = await readAddressBook();
    if (book) setChoices((now) => now && { ...now, receiver: receiverIn(book, now.receiver) });
    return book;
  };
  const start = useEffectEvent(readBook);
  useEffect(() => void start(), []);
  useNewLogin(() => void readBook());

  /** The server's answer of this moment, for the page as well; nothing where it got lost. */
  const readAnew = async () => {
    const former = newest.current;
    await refresh();
    return newest.current === former ? undefined : newest.current;
  };

  return {
    choices: data && choices,
    change,
    onRetry: failed ? retry : askWho,
    visit: { readAnew, readBook },
  };
}

export type CheckoutVisit = ReturnType<typeof useCheckout>["visit"];
