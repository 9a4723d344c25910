import { useEffect, useRef } from "react";

import { forgetFile } from "./forgetFile";

/**
 * The papers, slips or faces that a page shows from the phone. Each is forgotten once the page no
 * longer shows it, and all of them when it closes. Without a list, it isn't known what will be shown again.
 */
export function useShownFiles(uris?: (string | undefined)[]): void {
  const shown = useRef<string[]>([]);
  useEffect(() => {
    if (!uris) return;
    const now = uris.filter((uri) => uri !== undefined);
    for (const uri of shown.current) if (!now.includes(uri)) forgetFile(uri);
    shown.current = now;
  });
  useEffect(() => () => shown.current.forEach(forgetFile), []);
}
