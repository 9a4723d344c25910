import { mkdtempSync, rmSync } from "node:fs";
import Module, { createRequire } from "node:module";
import { tmpdir } from "node:os";
import { join } from "node:path";

const require = createRequire(import.meta.url);

/** Is called, constructed and read without end, for what the measured code loads but never uses. */
const unused: unknown = new Proxy(
  Object.setPrototypeOf(function () {}, null),
  {
    get(_, name) {
      if (name === Symbol.toPrimitive) return () => "";
      return typeof name === "symbol" || name === "then" || name === "__esModule"
        ? undefined
        : unused;
    },
    apply: () => unused as object,
    construct: () => unused as object,
    getPrototypeOf: () => unused as object,
  },
);

const onPhonesOnly = /^(@?react-native|@?expo|@react-navigation|@sentry)\b/;

type Load = (request: string, parent: unknown, isMain: boolean) => unknown;

/**
 * Lets the library's own code run here: with the real database engine, and without the phone. Gives
 * the function that clears it all away.
 */
export function standInForPhone(): () => void {
  const files = mkdtempSync(join(tmpdir(), "lumora-bench-"));
  process.env.LUMORA_TEST_FILES = files;
  const loader = Module as unknown as { _load: Load };
  const load = loader._load;
  loader._load = function (request, parent, isMain) {
    if (onPhonesOnly.test(request)) return unused;
    if (request.endsWith("platform/sqlite")) return require("../../test/sqlite.ts");
    if (request.endsWith("platform/deviceId")) return { readDeviceId: () => "bench" };
    return load.call(this, request, parent, isMain);
  };
  return () => {
    loader._load = load;
    rmSync(files, { recursive: true });
  };
}
