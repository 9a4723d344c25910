import type { SqliteFile } from "../../platform/sqlite";
import { isFileFailure } from "./fileFailure";

/** Tells once when the file fails under those who use it: removed, damaged, or on a full disk. */
export function watchFile(file: SqliteFile, onLost: (failure: unknown) => void): SqliteFile {
  let isLost = false;

  function watched<Input, Result>(step: (input: Input) => Result) {
    return (input: Input): Result => {
      try {
        return step(input);
      } catch (failure) {
        if (!isLost && isFileFailure(failure)) {
          isLost = true;
          onLost(failure);
        }
        throw failure;
      }
    };
  }

  return {
    execute: watched((sql) => file.execute(sql)),
    prepare: watched((sql) => {
      const statement = file.prepare(sql);
      return {
        run: watched((values) => statement.run(values)),
        all: watched((values) => statement.all(values)),
      };
    }),
    close: () => file.close(),
  };
}
