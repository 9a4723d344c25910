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

function toMilliseconds(value: unknown): number {
  const text = typeof value === "string" && /^-?\d+$/.test(value) ? Number(value) : value;
  const time = new Date(text as Date | number | string).getTime();
  return text === "" || Number.isNaN(time) ? refuse(value, "date") : time;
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
      return toMilliseconds(value);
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
