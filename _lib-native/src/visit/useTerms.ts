import { hashKey, onlineManager } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { ownText } from "../i18n/ownTexts";
import { crashReporter } from "../platform/crashReporter";
import { useSeen } from "../press/useSeen";
import { RequestFailure } from "../request/createHttpClient";
import { failAfter } from "../request/failAfter";
import { addFailureToast, addToast } from "../toast/toast";
import { stillMember } from "../user/owner";

/** So long a press waits for its terms. */
const patience = 30_000;

/** Whether a member would pay the same by both. */
export const isSameSum = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);

export interface PressTerms<Terms> {
  /**
   * For a press that opens a question with a price: the terms of this moment. Nothing where they got
   * lost, were refused or don't come, which has been told, and while another press is asking. Nor where
   * parcel or money would go elsewhere than the page has said: a question names only sums. Nor within
   * half a second of a change that the page has just told.
   */
  askNow: () => Promise<Terms | undefined>;
  /**
   * For a press that sends, within its `prepare`: whether the page shows what is due at this moment.
   * Otherwise it does from now on, has said so, and the next press sends.
   */
  isSameNow: () => Promise<boolean>;
  /** A press waits for its terms. */
  asking: boolean;
}

/** The text that tells why nothing was sent. */
type Changed = "sumChanged" | "receiverChanged";

/** What a member agrees to by a press, picked from the terms, as far as the page shows it. */
export interface Agreed<Terms> {
  /** What they pay by; all of the terms where nothing is picked. */
  sumsOf?: (terms: Terms) => unknown;
  /** Where parcel or money go. */
  receiverOf?: (terms: Terms) => unknown;
}

/** Lets presses decide by what is due now. `ask` reads the terms anew, for the page as well. */
export function useTerms<Terms>(
  shown: Terms | undefined,
  ask: () => Promise<Terms | undefined>,
  { sumsOf = (terms) => terms, receiverOf = () => undefined }: Agreed<Terms> = {},
): PressTerms<Terms> {
  const running = useRef(false);
  const [asking, setAsking] = useState(false);
  const [changes, setChanges] = useState(0);
  // The second half of a double tap must not agree to what the first half has brought.
  const seen = useSeen(changes);

  const read = async () => {
    if (running.current) return undefined;
    running.current = true;
    setAsking(true);
    const isThere = stillMember();
    try {
      // The query library would wait until the line is back.
      const wait = onlineManager.isOnline() ? patience : 0;
      const now = await failAfter(wait, ask());
      return (await isThere()) ? now : undefined;
    } catch (error) {
      if (!(error instanceof RequestFailure)) crashReporter.report(error, { area: "terms" });
      if (await isThere()) addFailureToast(ownText("loadFailed"));
      return undefined;
    } finally {
      running.current = false;
      setAsking(false);
    }
  };

  const isSameReceiver = (now: Terms) =>
    shown === undefined || isSameSum(receiverOf(shown), receiverOf(now));

  /** What has changed is on the page by now; the next press goes on with it. */
  const holdBack = (changed: Changed) => {
    setChanges((count) => count + 1);
    addToast(ownText(changed));
  };

  const askNow = async () => {
    const now = seen() ? await read() : undefined;
    if (now === undefined || isSameReceiver(now)) return now;
    holdBack("receiverChanged");
    return undefined;
  };

  const isSameNow = async () => {
    if (shown === undefined || !seen()) return false;
    const now = await read();
    if (now === undefined) return false;
    const isSame = isSameSum(sumsOf(shown), sumsOf(now));
    if (isSame && isSameReceiver(now)) return true;
    holdBack(isSame ? "receiverChanged" : "sumChanged");
    return false;
  };

  return { askNow, isSameNow, asking };
}

/**
 * Closes a question once what is due has become another sum than the one it was opened with, or the
 * receiver another one, and says so. `asked` is what was kept as it opened, never what is read anew.
 */
export function useOpenQuestion(
  asked: unknown,
  due: unknown,
  close: () => void,
  changed: Changed = "sumChanged",
): void {
  const check = useEffectEvent(() => {
    if (asked === undefined || due === undefined || isSameSum(asked, due)) return;
    close();
    // Not in place of where to look after a lost reply: it may have been sent.
    addFailureToast(ownText(changed));
  });
  // A question may open a moment before the page draws what it was opened with.
  const sum = hashKey([due]);
  useEffect(() => check(), [sum]);
}
