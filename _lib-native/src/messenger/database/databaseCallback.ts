import { getRealmData } from "./realmHolder";
import type { Store } from "./store";

/** Runs the function on the open database; without one it is not run and there is no result. */
export function databaseCallback<Result>(step: (database: Store) => Result): Result | undefined {
  const { realm } = getRealmData();
  return realm && step(realm);
}
