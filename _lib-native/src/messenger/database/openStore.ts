/*
 * Turns typed calls on rows into SQL for one SQLite file, through closures that share the open
 * file, its prepared statements and the state of the running transaction. A call gathers its
 * values and a text key, `statement` prepares or reuses the SQL for that key, and writes go on
 * through `change`, which counts revisions. `write` gives a step a transaction of its own, while
 * `collect` lets steps within 50 ms share one. Reads see collected rows before they are committed;
 * a write outside a step commits them first.
 */
import { openSqliteFile, type SqliteStatement, type SqliteValue } from "../../platform/sqlite";
import { encode } from "./columns";
import { createTables } from "./createTables";
import { matching, ordered } from "./filters";
import type { RowType } from "./rows";
import type { Store } from "./store";
import { collect, fieldOf, tables, toRow } from "./tables";
import { watchFile } from "./watchFile";

type OnConflict = "keep" | "update";

/** So long a collecting transaction stays open: too short to notice, long enough for a burst. */
const COLLECTED_FOR = 50;

interface AnySelection {
  only?: unknown[];
  order?: object;
  limit?: number;
}

const idOf = (type: RowType, id: unknown) => encode(fieldOf(tables[type], "id").kind, id);

/** The columns that a record was found to give, in its order. */
const spelt = (type: RowType, given: string) =>
  [...given].map((letter) => tables[type].fields.find((field) => field.letter === letter)!.name);

/**
 * Columns that are filled by a default and that the record did not give. `insertion` and `insert`
 * both go by this list, so names and values stay in the same order.
 */
const missing = (type: RowType, given: string) =>
  tables[type].filled.filter(({ letter }) => !given.includes(letter));

/**
 * Only the columns that were given are changed on a conflict, not those filled by default. With
 * `id` and `nick` given, a new Roster row gets `newMessageCount` 0, while an existing one has just
 * `nick` changed. With `id` alone there is nothing to change, and the rule becomes NOTHING.
 */
function insertion(type: RowType, given: string, onConflict: OnConflict): string {
  const names = spelt(type, given);
  const all = [...names, ...missing(type, given).map(({ name }) => name)];
  const changes = names.filter((name) => name !== "id").map((name) => `${name} = excluded.${name}`);
  const rule =
    onConflict === "update" && changes.length ? `UPDATE SET ${changes.join(", ")}` : "NOTHING";
  return (
    `INSERT INTO "${type}" (${all.join(", ")}) VALUES (${all.map(() => "?").join(", ")}) ` +
    `ON CONFLICT (id) DO ${rule}`
  );
}

const assignments = (type: RowType, given: string) =>
  spelt(type, given)
    .map((name) => `${name} = ?`)
    .join(", ");

/**
 * Opens the member's database and brings its tables into shape. `onLost` is called when its file fails
 * later on.
 */
export async function openStore(
  name: string,
  onLost: (failure: unknown) => void = () => undefined,
): Promise<Store> {
  const opened = await openSqliteFile(name);
  try {
    createTables(opened);
  } catch (failure) {
    // A failure to close is swallowed, so that the caller gets the one that kept the tables from
    // being made.
    await opened.close().catch(() => undefined);
    throw failure;
  }
  const file = watchFile(opened, onLost);

  const statements = new Map<string, SqliteStatement>();
  const revisions = new Map<RowType, number>();
  // Rollbacks so far. It is added to the revision of every type, since nobody records which types
  // a lost step had written.
  let undone = 0;
  let closing: Promise<void> | undefined;
  // How many steps are running inside one another. The collecting transaction does not count:
  // between its steps this is 0.
  let depth = 0;
  /** The transaction that small steps share, and what to call for each when it cannot be kept. */
  let collecting: { timer: ReturnType<typeof setTimeout>; onLost: Set<() => void> } | undefined;

  /** Each statement is prepared once; writing its SQL anew would cost more than running it. */
  function statement(key: string, sql: () => string = () => key): SqliteStatement {
    if (closing) throw new Error("The database is closed.");
    let prepared = statements.get(key);
    if (!prepared) statements.set(key, (prepared = file.prepare(sql())));
    return prepared;
  }

  const run = (sql: string) => statement(sql).run([]);

  /** Throws when what was collected is lost: whoever writes next may rely on it. */
  function finishCollecting(): void {
    if (!collecting) return;
    const { timer, onLost } = collecting;
    // Forgotten before the COMMIT, so that the next `collect` begins a transaction of its own
    // whichever way this one ends.
    collecting = undefined;
    clearTimeout(timer);
    try {
      run("COMMIT");
    } catch (failure) {
      undone += 1;
      undo("ROLLBACK");
      for (const tell of onLost) tell();
      throw failure;
    }
  }

  // For the timer and for `close`, where no writer waits for the outcome.
  function finishQuietly(): void {
    try {
      finishCollecting();
    } catch {
      // Those who collected have been told.
    }
  }

  function undo(...steps: string[]): void {
    try {
      steps.forEach(run);
    } catch {
      // A full disk, for one, has ended the transaction already.
    }
  }

  /** Runs the step between two statements; what it wrote is undone when it throws. */
  function within<Result>(step: () => Result, [begin, end, ...back]: string[]): Result {
    // Stands outside the `try`: when the opening statement fails, there is nothing to undo and
    // `depth` has not risen.
    run(begin!);
    depth += 1;
    try {
      const result = step();
      // An async step returns at its first `await`, and what it writes later would fall outside
      // the transaction. Throwing here undoes what it wrote until then.
      if (typeof (result as PromiseLike<unknown> | undefined)?.then === "function") {
        throw new TypeError("A transaction waits for nothing.");
      }
      run(end!);
      return result;
    } catch (failure) {
      undone += 1;
      undo(...back);
      throw failure;
    } finally {
      depth -= 1;
    }
  }

  // The depth keeps nested names apart: a collected step is `step0`, a write within a write
  // `step1`. ROLLBACK TO leaves the savepoint itself open, hence the RELEASE after it.
  function savepoint<Result>(step: () => Result): Result {
    const name = `step${depth}`;
    return within(step, [
      `SAVEPOINT ${name}`,
      `RELEASE ${name}`,
      `ROLLBACK TO ${name}`,
      `RELEASE ${name}`,
    ]);
  }

  function change(type: RowType, by: SqliteStatement, values: SqliteValue[]): number {
    // Whoever writes by themselves learns at once whether it is kept.
    if (!depth) finishCollecting();
    const changed = by.run(values);
    // A statement that touched no row leaves the revision as it was, so nobody reads again for
    // nothing.
    if (changed) revisions.set(type, (revisions.get(type) ?? 0) + 1);
    return changed;
  }

  // The values of the given columns come first and the defaults after them, as `insertion` lists
  // the names. The letters in `given` tell apart the statements for different sets of columns.
  function insert(type: RowType, row: object, onConflict: OnConflict): number {
    const table = tables[type];
    const values: SqliteValue[] = [];
    const given = collect(table, row, values);
    for (const { kind, default: initial } of missing(type, given)) {
      values.push(encode(kind, initial!()));
    }
    const key = type + onConflict + given;
    return change(
      type,
      statement(key, () => insertion(type, given, onConflict)),
      values,
    );
  }

  function update(type: RowType, filter: object, changes: object): number {
    const table = tables[type];
    const values: SqliteValue[] = [];
    // The new values must be gathered before those of the filter, because SET stands before WHERE
    // in the SQL.
    const given = collect(table, changes, values);
    if (!given) return 0;
    const where = matching(table, filter, values);
    const by = statement(`${type} set ${given} ${where}`, () => {
      return `UPDATE "${type}" SET ${assignments(type, given)} WHERE ${where}`;
    });
    return change(type, by, values);
  }

  function select(type: RowType, filter: object, selection: AnySelection) {
    const table = tables[type];
    const { only } = selection;
    // Columns are read in the table's order, whatever the order in `only`, and `toRow` gets the
    // same list to match the values to their names.
    const read = only ? table.fields.filter(({ name }) => only.includes(name)) : table.fields;
    const values: SqliteValue[] = [];
    const where = matching(table, filter, values) + ordered(table, selection);
    return statement(`${type} get ${only ?? ""} ${where}`, () => {
      const names = read.map(({ name }) => name).join(", ");
      return `SELECT ${names} FROM "${type}" WHERE ${where}`;
    })
      .all(values)
      .map((stored) => toRow(read, stored));
  }

  function total(type: RowType, expression: string, filter: object): number {
    const values: SqliteValue[] = [];
    const where = matching(tables[type], filter, values);
    const [[result]] = statement(`SELECT ${expression} FROM "${type}" WHERE ${where}`).all(
      values,
    ) as [[number]];
    return result;
  }

  return {
    get isClosed() {
      return closing !== undefined;
    },
    revision: (type) => undone + (revisions.get(type) ?? 0),
    get: (type, id) => select(type, { id: idOf(type, id) }, {})[0] as never,
    find: (type, filter = {}, selection = {}) => select(type, filter, selection) as never,
    first: (type, filter) => select(type, filter, { limit: 1 })[0] as never,
    exists(type, filter) {
      const values: SqliteValue[] = [];
      const where = matching(tables[type], filter, values);
      return statement(`SELECT 1 FROM "${type}" WHERE ${where} LIMIT 1`).all(values).length > 0;
    },
    count: (type, filter) => total(type, "COUNT(*)", filter),
    sum(type, column, filter = {}) {
      // The column's name becomes part of the SQL text instead of a bound value, so it is looked
      // up among the fields first. SUM over no rows is NULL, which COALESCE turns into 0.
      fieldOf(tables[type], column);
      return total(type, `COALESCE(SUM(${column}), 0)`, filter);
    },
    insert: (type, row) => insert(type, row, "keep") > 0,
    upsert(type, row) {
      // An incomplete record can only change a row that is there.
      const isPart = tables[type].needed.some(
        (field) => row[field as keyof typeof row] === undefined,
      );
      // When no row has this id, the update changes 0 rows and the record goes on to the insert. A
      // `null` counts as given here; only `undefined` makes a record incomplete.
      if (isPart && row.id && update(type, { id: row.id }, row)) return;
      insert(type, row, "update");
    },
    update,
    delete: (type, id) =>
      change(type, statement(`DELETE FROM "${type}" WHERE id = ?`), [idOf(type, id)]) > 0,
    write(step) {
      if (depth) return savepoint(step);
      // SQLite has no BEGIN within a transaction, so the collecting one must end first.
      finishCollecting();
      return within(step, ["BEGIN", "COMMIT", "ROLLBACK"]);
    },
    collect(step, onLost) {
      if (depth) return savepoint(step);
      if (!collecting) {
        run("BEGIN");
        collecting = { timer: setTimeout(finishQuietly, COLLECTED_FOR), onLost: new Set() };
      }
      // In a set, a callback that many steps share is called once when the transaction is lost.
      collecting.onLost.add(onLost);
      return savepoint(step);
    },
    close() {
      // The last COMMIT has to run before `closing` is set, because `statement` refuses from then
      // on. Later calls get the same promise.
      if (!closing) finishQuietly();
      return (closing ??= file.close());
    },
  } satisfies Store;
}
