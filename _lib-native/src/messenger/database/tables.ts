import type { SqliteValue } from "../../platform/sqlite";
import { decode, encode } from "./columns";
import type { RowType } from "./rows";
import { schemas, type Column } from "./schemas";

export interface Field extends Column {
  name: string;
  /** One letter: a record's columns, spelt with these, name the statement that writes them. */
  letter: string;
}

export interface Table {
  fields: Field[];
  byName: Map<string, Field>;
  /** The columns without which there can be no new row. */
  needed: string[];
  /** The columns that a new row gets filled. */
  filled: Field[];
}

function describe(columns: Record<string, Column>): Table {
  const fields = Object.entries(columns).map(([name, column], place): Field => ({
    ...column,
    name,
    letter: String.fromCharCode("a".charCodeAt(0) + place),
  }));
  const filled = fields.filter((field) => field.default);
  const needed = fields.filter((field) => !field.optional && !field.default);
  return {
    fields,
    byName: new Map(fields.map((field) => [field.name, field])),
    needed: needed.map(({ name }) => name),
    filled,
  };
}

export const tables = Object.fromEntries(
  Object.values(schemas).map(({ name, columns }) => [name, describe(columns)]),
) as Record<RowType, Table>;

export function fieldOf({ byName }: Table, name: string): Field {
  const field = byName.get(name);
  if (!field) throw new Error(`No such column: ${name}`);
  return field;
}

/** Puts what a record gives into the values, and spells which columns these are. */
export function collect(table: Table, record: object, values: SqliteValue[]): string {
  let given = "";
  for (const name in record) {
    const value = (record as Record<string, unknown>)[name];
    if (value === undefined) continue;
    const { kind, letter } = fieldOf(table, name);
    given += letter;
    values.push(value === null ? null : encode(kind, value));
  }
  return given;
}

export function toRow(fields: Field[], stored: SqliteValue[]): Record<string, unknown> {
  const row: Record<string, unknown> = {};
  for (let position = 0; position < fields.length; position += 1) {
    const value = stored[position]!;
    const { name, kind } = fields[position]!;
    if (value !== null) row[name] = decode(kind, value);
  }
  return row;
}
