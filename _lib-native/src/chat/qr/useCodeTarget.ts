/*
 * Asks the server what a key stands for and sorts the answer into expired, a person, a group or
 * failed. Groups and failures are left to the calling screen, while a person's card is opened from
 * here.
 */
import { useState } from "react";

import { message } from "../../i18n/texts";
import { getQr } from "../../messenger/groups/qrKeys";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { addToast } from "../../toast/toast";

interface CodeTarget {
  isExpired?: boolean;
  groupId?: string;
  expirationDate?: string;
  /** No usable answer has come. */
  hasFailed?: boolean;
}

/** Finds out whom a key stands for. A member's card takes the place of the screen. */
export function useCodeTarget(): [CodeTarget, (key: string) => Promise<void>] {
  const [target, setTarget] = useState<CodeTarget>({});
  const { giveTo } = useOwnPlace();

  const resolve = async (key: string) => {
    // Clears an earlier failure, so a retry starts without it.
    setTarget({});
    const reply = await getQr(key).catch(() => undefined);
    // A rejected request, a code other than 0 and an empty payload all become {}, which ends in
    // `hasFailed`.
    const { expired, type, refId, expireDate } = (reply?.code === 0 && reply.payload) || {};
    if (expired) {
      addToast(message("hv0paC"));
      setTarget({ isExpired: true });
    } else if (type === "roster-code" && refId) giveTo("ChatFriendInfo", { friendUserId: refId });
    else if (type === "group-code" && refId) {
      // JoinGroup compares ids with ===, so the id has to be a string.
      setTarget({ groupId: String(refId), expirationDate: expireDate });
    } else setTarget({ hasFailed: true });
  };
  return [target, resolve];
}
