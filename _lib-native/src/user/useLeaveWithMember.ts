import { useEffect, useEffectEvent } from "react";

import { useOwnPlace } from "../navigation/useOwnPlace";
import { onMemberLeft } from "./currentUser";

/** Closes a page that holds one member's own things before the next one can go on with them. */
export function useLeaveWithMember(forget?: () => void): void {
  const { leave } = useOwnPlace();
  const go = useEffectEvent(() => {
    forget?.();
    leave();
  });
  useEffect(() => onMemberLeft(() => go()), []);
}
