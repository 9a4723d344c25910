import type { ReactNode } from "react";

import { useRealm } from "../database/realmHolder";

/** Shows its children only while the member's database is open. */
export function DatabaseWrapper({ children }: { children: ReactNode }) {
  const { realm } = useRealm();
  return realm && !realm.isClosed ? children : null;
}
