/*
 * Turns true once the push set-up has settled, whether or not it was allowed, and from then on
 * follows taps that carry a `gotoUrl`.
 */
import { useEffect, useState } from "react";

import { navigatePath } from "../navigation/linkPaths";
import { onNotificationTap } from "../platform/notifications";
import { loadPublishToken } from "./loadPublishToken";

/** Whether the phone is registered for notifications, and taps on them are followed. */
export function useAppLoading(): boolean {
  const [loaded, setLoaded] = useState(false);

  useEffect(() => {
    let stop: (() => void) | undefined;
    let left = false;
    void loadPublishToken().then(() => {
      // After an early unmount the clean-up has already run, and nothing would stop a listener
      // added now.
      if (left) return;
      stop = onNotificationTap(({ gotoUrl }) => {
        if (typeof gotoUrl === "string" && gotoUrl) navigatePath(gotoUrl);
      });
      setLoaded(true);
    });
    return () => {
      left = true;
      stop?.();
    };
  }, []);

  return loaded;
}
