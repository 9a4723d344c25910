import type { ReactNode } from "react";

import { useCurrentUserLogin } from "../../user/currentUser";
import { useRealm } from "../database/realmHolder";
import { DatabaseOpening } from "./DatabaseOpening";

/** Shows its children only while the member's database is open. */
export function DatabaseWrapper({ children }: { children: ReactNode }) {
  const { realm } = useRealm();
  const isMember = !!useCurrentUserLogin().data?.payload?.id;

  if (realm && !realm.isClosed) return children;
  return isMember ? <DatabaseOpening /> : null;
}
