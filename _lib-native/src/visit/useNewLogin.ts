import { useState } from "react";

import { isTokenStored, tokenGeneration } from "../request/loginToken";
import { useReturn } from "./useReturn";

/**
 * Loads a page anew when its member comes back to it from a login; who turns back there changes nothing.
 * `useVisitData` does so by itself while it has nothing: this is for pages that make something of a refusal.
 */
export function useNewLogin(load?: () => void): void {
  const [loadedFor, setLoadedFor] = useState(tokenGeneration);

  useReturn(() => {
    const now = tokenGeneration();
    if (now === loadedFor || !isTokenStored()) return;
    setLoadedFor(now);
    load?.();
  });
}
