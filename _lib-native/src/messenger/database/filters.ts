import type { SqliteValue } from "../../platform/sqlite";
import { encode } from "./columns";
import { fieldOf, type Field, type Table } from "./tables";

/** In patterns of the database, only `[` has a meaning beside the two wildcards that people use. */
const containing = (text: string) => `*${text.replaceAll("[", "[[]")}*`;

function related(
  name: string,
  { kind }: Field,
  relation: string,
  value: unknown,
  values: SqliteValue[],
): string {
  switch (relation) {
    case "not":
      if (value === undefined || value === null) return `${name} IS NOT NULL`;
      values.push(encode(kind, value));
      return `${name} IS NOT ?`;
    case "from":
      values.push(encode(kind, value));
      return `${name} >= ?`;
    case "before":
      values.push(encode(kind, value));
      return `${name} < ?`;
    case "contains":
      values.push(containing(value as string));
      return `${name} GLOB ?`;
    case "in": {
      const wanted = (value as unknown[]).map((one) => encode(kind, one));
      if (!wanted.length) return "0";
      // Filled up to a power of two, so that a few prepared statements serve all lengths.
      const length = 2 ** Math.ceil(Math.log2(wanted.length));
      for (let place = 0; place < length; place += 1) {
        values.push(wanted[Math.min(place, wanted.length - 1)]!);
      }
      return `${name} IN (?${",?".repeat(length - 1)})`;
    }
    default:
      throw new Error(`No such relation: ${relation}`);
  }
}

function condition(name: string, column: Field, wanted: unknown, values: SqliteValue[]): string {
  if (wanted === undefined || wanted === null) return `${name} IS NULL`;
  if (typeof wanted === "object" && !(wanted instanceof Date)) {
    return Object.entries(wanted)
      .map(([relation, value]) => related(name, column, relation, value, values))
      .join(" AND ");
  }
  values.push(encode(column.kind, wanted));
  return `${name} = ?`;
}

/** The condition as SQL, with its values put behind those that are there. */
export function matching(table: Table, filter: object, values: SqliteValue[]): string {
  let all = "";
  for (const [name, wanted] of Object.entries(filter)) {
    const part =
      name === "any"
        ? `(${(wanted as object[]).map((one) => matching(table, one, values)).join(" OR ") || 0})`
        : condition(name, fieldOf(table, name), wanted, values);
    all = all ? `${all} AND ${part}` : part;
  }
  return all || "1";
}

export function ordered(
  table: Table,
  { order = {}, limit }: { order?: object; limit?: number },
): string {
  const parts = Object.entries(order).map(([name, direction]) => {
    // Unset and false sort alike.
    const value = fieldOf(table, name).kind === "boolean" ? `COALESCE(${name}, 0)` : name;
    return direction === "descending" ? `${value} DESC` : value;
  });
  // Ids are unique: a further column would only keep the index from giving the order.
  if (!Object.hasOwn(order, "id")) parts.push("rowid");
  return ` ORDER BY ${parts.join(", ")}${limit === undefined ? "" : ` LIMIT ${Number(limit)}`}`;
}
