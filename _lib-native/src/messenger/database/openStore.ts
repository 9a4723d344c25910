import { openSqliteFile, type SqliteStatement, type SqliteValue } from "../../platform/sqlite";
import { decode, encode } from "./columns";
import { createTables } from "./createTables";
import { columnOf, matching, ordered } from "./filters";
import type { RowType } from "./rows";
import { schemas, type Column } from "./schemas";
import type { Store } from "./store";

interface Table {
  columns: Record<string, Column>;
  names: string[];
  /** Selects whole rows. */
  select: string;
}

const tables = Object.fromEntries(
  Object.values(schemas).map(({ name, columns }) => {
    const names = Object.keys(columns);
    return [name, { columns, names, select: `SELECT ${names.join(", ")} FROM "${name}"` }];
  }),
) as unknown as Record<RowType, Table>;

function toRow(table: Table, stored: SqliteValue[]): Record<string, unknown> {
  const row: Record<string, unknown> = {};
  stored.forEach((value, position) => {
    const name = table.names[position]!;
    if (value !== null) row[name] = decode(table.columns[name]!.kind, value);
  });
  return row;
}

/** The columns that a record gives, with what they store. */
function given({ columns }: Table, record: object): Map<string, SqliteValue> {
  const found = new Map<string, SqliteValue>();
  for (const [name, value] of Object.entries(record)) {
    if (value === undefined) continue;
    const { kind } = columnOf(columns, name);
    found.set(name, value === null ? null : encode(kind, value));
  }
  return found;
}

/** Opens the member's database and brings its tables into shape. */
export async function openStore(name: string): Promise<Store> {
  const file = await openSqliteFile(name);
  try {
    createTables(file);
  } catch (failure) {
    await file.close().catch(() => undefined);
    throw failure;
  }

  const statements = new Map<string, SqliteStatement>();
  let closing: Promise<void> | undefined;
  let depth = 0;

  function statement(sql: string): SqliteStatement {
    if (closing) throw new Error("The database is closed.");
    let prepared = statements.get(sql);
    if (!prepared) statements.set(sql, (prepared = file.prepare(sql)));
    return prepared;
  }

  const run = (sql: string, values: SqliteValue[] = []) => statement(sql).run(values);

  function insert(type: RowType, row: object, onConflict: (names: string[]) => string): number {
    const table = tables[type];
    const values = given(table, row);
    const kept = [...values.keys()].filter((name) => name !== "id");
    for (const [name, column] of Object.entries(table.columns)) {
      if (column.default && !values.has(name)) {
        values.set(name, encode(column.kind, column.default()));
      }
    }
    const names = [...values.keys()];
    return run(
      `INSERT INTO "${type}" (${names.join(", ")}) VALUES (${names.map(() => "?").join(", ")}) ` +
        `ON CONFLICT (id) DO ${onConflict(kept)}`,
      [...values.values()],
    );
  }

  function update(type: RowType, filter: object, changes: object): number {
    const table = tables[type];
    const changed = given(table, changes);
    if (!changed.size) return 0;
    const values = [...changed.values()];
    const set = [...changed.keys()].map((name) => `${name} = ?`).join(", ");
    return run(
      `UPDATE "${type}" SET ${set} WHERE ${matching(table.columns, filter, values)}`,
      values,
    );
  }

  function total(type: RowType, expression: string, filter: object): number {
    const values: SqliteValue[] = [];
    const where = matching(tables[type].columns, filter, values);
    const [[result]] = statement(`SELECT ${expression} FROM "${type}" WHERE ${where}`).all(
      values,
    ) as [[number]];
    return result;
  }

  const isComplete = ({ columns }: Table, row: Record<string, unknown>) =>
    Object.entries(columns).every(
      ([name, column]) => column.optional || column.default || row[name] !== undefined,
    );

  return {
    get isClosed() {
      return closing !== undefined;
    },
    get(type, id) {
      const table = tables[type];
      const [stored] = statement(`${table.select} WHERE id = ?`).all([
        encode(table.columns.id!.kind, id),
      ]);
      return stored && (toRow(table, stored) as never);
    },
    find(type, filter = {}, selection = {}) {
      const table = tables[type];
      const values: SqliteValue[] = [];
      const where = matching(table.columns, filter, values);
      return statement(`${table.select} WHERE ${where}${ordered(table.columns, selection)}`)
        .all(values)
        .map((stored) => toRow(table, stored) as never);
    },
    first(type, filter) {
      return this.find(type, filter, { limit: 1 })[0];
    },
    exists(type, filter) {
      const values: SqliteValue[] = [];
      const where = matching(tables[type].columns, filter, values);
      return statement(`SELECT 1 FROM "${type}" WHERE ${where} LIMIT 1`).all(values).length > 0;
    },
    count: (type, filter) => total(type, "COUNT(*)", filter),
    sum(type, column, filter = {}) {
      columnOf(tables[type].columns, column);
      return total(type, `COALESCE(SUM(${column}), 0)`, filter);
    },
    insert: (type, row) => insert(type, row, () => "NOTHING") > 0,
    upsert(type, row) {
      // An incomplete record can only change a row that is there.
      if (row.id && !isComplete(tables[type], row) && update(type, { id: row.id }, row)) return;
      insert(type, row, (names) =>
        names.length
          ? `UPDATE SET ${names.map((name) => `${name} = excluded.${name}`).join(", ")}`
          : "NOTHING",
      );
    },
    update,
    delete: (type, id) =>
      run(`DELETE FROM "${type}" WHERE id = ?`, [encode(tables[type].columns.id!.kind, id)]) > 0,
    write(step) {
      const inner = depth > 0;
      run(inner ? `SAVEPOINT step${depth}` : "BEGIN");
      depth += 1;
      try {
        const result = step();
        if (typeof (result as PromiseLike<unknown> | undefined)?.then === "function") {
          throw new TypeError("A transaction waits for nothing.");
        }
        run(inner ? `RELEASE step${depth - 1}` : "COMMIT");
        return result;
      } catch (failure) {
        try {
          run(inner ? `ROLLBACK TO step${depth - 1}` : "ROLLBACK");
          if (inner) run(`RELEASE step${depth - 1}`);
        } catch {
          // A full disk, for one, has ended the transaction already.
        }
        throw failure;
      } finally {
        depth -= 1;
      }
    },
    close: () => (closing ??= file.close()),
  } satisfies Store;
}
