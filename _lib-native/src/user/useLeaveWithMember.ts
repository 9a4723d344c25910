import { useEffect, useEffectEvent, useState, useSyncExternalStore } from "react";

import { useOwnPlace } from "../navigation/useOwnPlace";
import { onMemberLeft } from "./currentUser";
import { isTypist, ownerNow, watchOwners } from "./owner";

/** Closes a page that holds one member's own things before the next one can go on with them. */
export function useLeaveWithMember(forget?: () => void): void {
  const { leave } = useOwnPlace();
  const go = useEffectEvent(() => {
    forget?.();
    leave();
  });
  useEffect(() => onMemberLeft(() => go()), []);
}

/**
 * The same for what somebody has made there, such as a film: whoever only has to log in again goes on with
 * it. True while it isn't known who has logged in.
 */
export function useLeaveWithMaker(forget: () => void): boolean {
  const { leave } = useOwnPlace();
  const [maker] = useState(ownerNow);
  const isThere = useSyncExternalStore(watchOwners, () => isTypist(maker));
  const go = useEffectEvent(() => {
    forget();
    leave();
  });
  useEffect(() => {
    if (isThere === false) go();
  }, [isThere]);
  return isThere === undefined;
}
