import type { RowType } from "./rows";
import type { Store } from "./store";

/** Keeps what was read of one kind of rows until anyone changes them. */
export function keepRead<Value>(type: RowType, read: (database: Store) => Value) {
  let kept: { database: Store; revision: number; value: Value } | undefined;
  return {
    of(database: Store): Value {
      const revision = database.revision(type);
      if (kept?.database !== database || kept.revision !== revision) {
        kept = { database, revision, value: read(database) };
      }
      return kept.value;
    },
    /** What is kept has been brought in line with the rows by whoever changed them. */
    isUpToDate(database: Store): void {
      if (kept?.database === database) kept.revision = database.revision(type);
    },
  };
}
