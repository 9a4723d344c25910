import type { SqliteValue } from "../../platform/sqlite";
import { toObjectId } from "./objectId";
import type { ColumnKind as Kind } from "./schemas";

export const sqlTypes: Record<Kind, string> = {
  objectId: "TEXT",
  text: "TEXT",
  date: "INTEGER",
  boolean: "INTEGER",
  integer: "INTEGER",
};

function refuse(value: unknown, kind: Kind): never {
  throw new TypeError(`Not a value of kind ${kind}: ${String(value).slice(0, 40)}`);
}

/** The date that a server writes, as milliseconds or as text. Throws when it writes none. */
export function toDate(value: unknown): Date {
  const written = typeof value === "string" && /^-?\d+$/.test(value) ? Number(value) : value;
  const date = new Date(written as Date | number | string);
  return Number.isNaN(date.getTime()) ? refuse(value, "date") : date;
}

/** What a column stores for a value, where there is one. */
export function encode(kind: Kind, value: unknown): string | number {
  switch (kind) {
    case "objectId":
      return toObjectId(value as string);
    case "text":
      // Some servers write ids as numbers; they are text from here on.
      if (typeof value === "number") return String(value);
      return typeof value === "string" ? value : refuse(value, kind);
    case "date":
      return (value instanceof Date && value.getTime()) || toDate(value).getTime();
    case "boolean":
      return typeof value === "boolean" ? Number(value) : refuse(value, kind);
    case "integer":
      return Number.isSafeInteger(value) ? (value as number) : refuse(value, kind);
  }
}

export function decode(kind: Kind, stored: SqliteValue): unknown {
  if (kind === "date") return new Date(stored as number);
  if (kind === "boolean") return stored === 1;
  return stored;
}
