import { deleteDatabaseAsync, openDatabaseAsync } from "expo-sqlite";

export type SqliteValue = string | number | null;

export interface SqliteStatement {
  /** The number of rows that changed. */
  run(values: SqliteValue[]): number;
  all(values: SqliteValue[]): SqliteValue[][];
}

export interface SqliteFile {
  execute(sql: string): void;
  prepare(sql: string): SqliteStatement;
  close(): Promise<void>;
}

/** Opens a database that is gone when it closes, where no file can be had. */
export const inMemory = ":memory:";

export const deleteSqliteFile = (name: string): Promise<void> => deleteDatabaseAsync(name);

/** A database file of this app. Only opening and closing it take time of their own. */
export async function openSqliteFile(name: string): Promise<SqliteFile> {
  // A connection that is still closing under the same name must not be handed out again.
  const file = await openDatabaseAsync(name, { useNewConnection: true });
  return {
    execute: (sql) => file.execSync(sql),
    prepare(sql) {
      const statement = file.prepareSync(sql);
      return {
        run: (values) => statement.executeSync(values).changes,
        all: (values) =>
          statement.executeForRawResultSync<Record<string, SqliteValue>>(values).getAllSync(),
      };
    },
    close: () => file.closeAsync(),
  };
}
