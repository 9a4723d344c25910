import type { SqliteValue } from "../../platform/sqlite";
import { encode } from "./columns";
import type { Column } from "./schemas";
import type { Selection } from "./store";

type Columns = Record<string, Column>;

export function columnOf(columns: Columns, name: string): Column {
  if (!Object.hasOwn(columns, name)) throw new Error(`No such column: ${name}`);
  return columns[name]!;
}

/** In patterns of the database, only `[` has a meaning beside the two wildcards that people use. */
const containing = (text: string) => `*${text.replaceAll("[", "[[]")}*`;

function related(
  name: string,
  { kind }: Column,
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
    case "in":
      // One parameter whatever their number, so that the statement stays prepared.
      values.push(JSON.stringify((value as unknown[]).map((one) => encode(kind, one))));
      return `${name} IN (SELECT value FROM json_each(?))`;
    default:
      throw new Error(`No such relation: ${relation}`);
  }
}

function condition(name: string, column: Column, wanted: unknown, values: SqliteValue[]): string {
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
export function matching(columns: Columns, filter: object, values: SqliteValue[]): string {
  const parts = Object.entries(filter).map(([name, wanted]) =>
    name === "any"
      ? `(${(wanted as object[]).map((one) => matching(columns, one, values)).join(" OR ") || 0})`
      : condition(name, columnOf(columns, name), wanted, values),
  );
  return parts.join(" AND ") || "1";
}

export function ordered<Row>(columns: Columns, { order = {}, limit }: Selection<Row>): string {
  const parts = Object.entries(order).map(([name, direction]) => {
    // Unset and false sort alike.
    const value = columnOf(columns, name).kind === "boolean" ? `COALESCE(${name}, 0)` : name;
    return direction === "descending" ? `${value} DESC` : value;
  });
  // Ids are unique: a further column would only keep the index from giving the order.
  if (!Object.hasOwn(order, "id")) parts.push("rowid");
  return ` ORDER BY ${parts.join(", ")}${limit === undefined ? "" : ` LIMIT ${Number(limit)}`}`;
}
