import type { SqliteFile } from "../../platform/sqlite";
import { sqlTypes } from "./columns";
import { schemas, type Column } from "./schemas";

const schemaVersion = 4;

function definition([name, column]: [string, Column]): string {
  const rest = name === "id" ? " PRIMARY KEY NOT NULL" : column.optional ? "" : " NOT NULL";
  return `${name} ${sqlTypes[column.kind]}${rest}`;
}

export function createTables(file: SqliteFile): void {
  // After a quick logout and login, the former connection may still be closing.
  file.execute("PRAGMA busy_timeout = 2000");
  // A crash of the phone may cost the last writes, never the order of them; the server has them.
  file.execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
  const [[version]] = file.prepare("PRAGMA user_version").all([]) as [[number]];
  if (version === schemaVersion) return;

  const steps = Object.values(schemas).flatMap(({ name, columns, indexes }) => [
    // All of it comes from the server, which is asked for everything again.
    `DROP TABLE IF EXISTS "${name}"`,
    `CREATE TABLE "${name}" (${Object.entries(columns).map(definition).join(", ")})`,
    ...indexes.map(
      (fields) => `CREATE INDEX "${name}_${fields.join("_")}" ON "${name}" (${fields.join(", ")})`,
    ),
  ]);
  file.execute(["BEGIN", ...steps, `PRAGMA user_version = ${schemaVersion}`, "COMMIT"].join(";\n"));
}
