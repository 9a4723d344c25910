import type { ReactNode } from "react";

/** Stands around all screens; the messenger follows the member from here. */
export function RealmWrapper({ children }: { children: ReactNode }) {
  return children;
}
