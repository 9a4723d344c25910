import { useNewLogin } from "./useNewLogin";
import { useReturn } from "./useReturn";

/**
 * Asks for what a page shows each time the page comes forward again. Where the last reply wanted a
 * login, it waits for one: who turns back there would be sent to the login page again and again.
 */
export function useAskAnew(ask: () => unknown, lastReply?: { code: number }): void {
  const needsLogin = lastReply?.code === -2;

  useReturn(() => {
    if (!needsLogin) void ask();
  });
  useNewLogin(needsLogin ? () => void ask() : undefined);
}
