import { useEffect, useRef, useState, type ReactNode } from "react";

import { log } from "../../log/log";
import { onMemberLeft, useCurrentUserLogin } from "../../user/currentUser";

type Engine = typeof import("./engine");

let loading: Promise<Engine> | undefined;

/** The engine is loaded for the first member, and what is asked of it keeps its order. */
function withEngine(step: (engine: Engine) => Promise<void>): void {
  loading ??= import("./engine").catch((failure) => {
    loading = undefined;
    throw failure;
  });
  loading.then(step).catch((failure) => log.error("mqtt", "聊天系统不能加载", String(failure)));
}

/** Stands around screens that chat; the messenger follows the member from here. */
export function RealmWrapper({ children }: { children: ReactNode }) {
  const { id, nabriId = "", nabriPassword = "" } = useCurrentUserLogin().data?.payload ?? {};
  const memberId = Number(id || 0) ? String(id) : "";
  const booted = useRef("");
  // Whoever leaves and is back before anything was drawn needs a new messenger, too.
  const [turn, setTurn] = useState(0);
  useEffect(() => onMemberLeft(() => setTurn((now) => now + 1)), []);

  useEffect(() => {
    if (memberId) {
      booted.current = memberId;
      withEngine((engine) => engine.bootSystem(memberId, false, nabriId, nabriPassword));
    } else if (booted.current) {
      const left = booted.current;
      withEngine((engine) => engine.shutSystem(left, false));
    }
  }, [memberId, nabriId, nabriPassword, turn]);

  return children;
}
