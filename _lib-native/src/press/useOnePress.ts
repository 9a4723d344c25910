import { useRef, useState } from "react";

import { message } from "../i18n/texts";
import { crashReporter } from "../platform/crashReporter";
import { RequestFailure } from "../request/createHttpClient";
import { failAfter } from "../request/failAfter";
import { addFailureToast, dropFormerToast } from "../toast/toast";
import { stillMember } from "../user/owner";

/** Without an answer for so long, what was asked counts as lost, and the next press is free. */
const patience = 60_000;

interface OnePressSettings {
  /** It waits for a person, or sends a film: whatever began it a second time would do it twice. */
  takesTime?: boolean;
}

/**
 * For logins, codes, settings and questions: drops further presses until the first has settled, whatever
 * its outcome. What costs something goes through `useWrite`. `busy` is for drawing; a plain variable
 * decides, because two quick taps come before anything is drawn anew.
 */
export function useOnePress<Args extends unknown[]>(
  send: (...args: Args) => Promise<unknown>,
  { takesTime = false }: OnePressSettings = {},
): [press: (...args: Args) => Promise<void>, busy: boolean] {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const press = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    // Beside a success, nobody is to read any more what became of the try before.
    dropFormerToast();
    const isThere = stillMember();
    let isAnswered = false;
    try {
      const answer = send(...args).finally(() => {
        isAnswered = true;
      });
      await (takesTime ? answer : failAfter(patience, answer));
    } catch (error) {
      // The request layer has told the person what failed on its way.
      if (!(error instanceof RequestFailure)) crashReporter.report(error, { area: "press" });
      else if (!isAnswered) {
        // The next press is free meanwhile.
        void isThere().then((isSame) => isSame && addFailureToast(message("QOPOxX")));
      }
    } finally {
      running.current = false;
      setBusy(false);
    }
  };

  return [press, busy];
}
