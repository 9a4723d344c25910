import { deviceInfoProxy } from "lib-native";
import { useEffect, useRef } from "react";

import { saveEvent, type AuthInfoEvent, type MemberAuthInfo } from "./authInfo";

export const tellEvent = (event: AuthInfoEvent["event"], target: string) =>
  saveEvent({ imei: deviceInfoProxy.deviceId, event, target, os: "android" });

/** Tells that a page was opened, again at each change of the record until the server has taken it. */
export function useOpenEvent(page: string, record: MemberAuthInfo): void {
  const taken = useRef(false);

  useEffect(() => {
    if (taken.current) return;
    void tellEvent("open", page).then(({ code }) => {
      if (code === 0) taken.current = true;
    });
  }, [page, record]);
}

/** Tells how the text fields are filled in; the first change counts once each time a field is entered. */
export function useFieldEvents() {
  const typed = useRef(new Set<string>());

  return {
    enter: (target: string) => void tellEvent("enter", target),
    input: (target: string) => {
      if (typed.current.has(target)) return;
      typed.current.add(target);
      void tellEvent("input", target);
    },
    /** Taken from the phone book, or meant to be. */
    pick: (target: string) => {
      typed.current.add(target);
      void tellEvent("input", target);
    },
    leave: (target: string) => {
      typed.current.delete(target);
      void tellEvent("leave", target);
    },
  };
}
