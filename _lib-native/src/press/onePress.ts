import { useRef, useState } from "react";

import { crashReporter } from "../platform/crashReporter";
import { RequestFailure } from "../request/createHttpClient";

/**
 * For whatever orders, pays or makes a record: drops further presses until the first has settled,
 * whatever its outcome. `busy` is for drawing; a plain variable decides, because two quick taps come
 * before anything is drawn anew.
 */
export function useOnePress<Args extends unknown[]>(
  send: (...args: Args) => Promise<unknown>,
): [press: (...args: Args) => Promise<void>, busy: boolean] {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const press = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await send(...args);
    } catch (error) {
      // The request layer has told the person what failed on its way.
      if (!(error instanceof RequestFailure)) crashReporter.report(error, { area: "press" });
    } finally {
      running.current = false;
      setBusy(false);
    }
  };

  return [press, busy];
}
