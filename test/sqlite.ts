/*
 * Runs the app's SQLite interface on better-sqlite3, whose synchronous calls do the work behind
 * it.
 */
import { rmSync } from "node:fs";

import Database from "better-sqlite3";

import type { SqliteFile } from "../_lib-native/src/platform/sqlite";

/**
 * Reads the directory at each call, since `openWorld` changes it.
 */
const pathOf = (name: string) => `${process.env.LUMORA_TEST_FILES}/${name}`;

export const inMemory = ":memory:";

/**
 * Rejects when there is no such file.
 */
export const deleteSqliteFile = async (name: string) => rmSync(pathOf(name));

/** The same database engine as on the phone, with a binding that runs here. */
export async function openSqliteFile(name: string): Promise<SqliteFile> {
  const file = new Database(name === inMemory ? name : pathOf(name));
  return {
    execute: (sql) => void file.exec(sql),
    prepare(sql) {
      const statement = file.prepare(sql);
      // Rows come as arrays instead of objects; `raw` throws on statements that return none.
      if (statement.reader) statement.raw();
      return {
        run: (values) => statement.run(values).changes,
        all: (values) => statement.all(values) as (string | number | null)[][],
      };
    },
    close: async () => void file.close(),
  };
}
