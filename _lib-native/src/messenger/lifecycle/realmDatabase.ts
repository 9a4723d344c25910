import { log } from "../../log/log";
import { defaultQueryClient } from "../../query/queryClient";
import { failureText } from "../connection/failureText";
import { readsDatabase } from "../database/databaseQueries";
import { isDamaged } from "../database/fileFailure";
import { openStore } from "../database/openStore";
import { getRealmData, setRealmData } from "../database/realmHolder";
import type { Store } from "../database/store";
import { deleteSqliteFile, inMemory } from "../../platform/sqlite";
import { atMost } from "./atMost";

/** One database a member; the flag is part of what callers pass, and no name depends on it. */
export const getRealmDbName = (memberId: string, _flag: boolean) =>
  `chat-${encodeURIComponent(memberId)}`;

/** What has gone wrong with a file under those who used it, until the file is opened again. */
const failures = new Map<string, unknown>();
/** Files that were begun anew in this run of the app: on a failing disk, a second time helps nobody. */
const renewed = new Set<string>();

/** That of a member who has left, until its file is closed. */
let hidden: Store | undefined;

/** From now on nobody reads it; it closes with the messenger, or when another one opens. */
export function hideDatabase(): void {
  hidden ??= getRealmData().realm;
  setRealmData({});
}

function takeOpen(): Store | undefined {
  const open = getRealmData().realm ?? hidden;
  hidden = undefined;
  return open;
}

const logFailure = (failure: unknown) =>
  log.error("database", "数据库打开失败", failureText(failure));

/**
 * Opens the member's file; a damaged one gives way to a new one. Where nothing can be kept (a full disk,
 * a browser that has taken its storage back), the memory has to do. What was lost comes from the server.
 */
async function openSomehow(path: string, onLost: () => void): Promise<Store> {
  const open = () =>
    openStore(path, (failure) => {
      failures.set(path, failure);
      onLost();
    });
  let failure = failures.get(path);
  failures.delete(path);
  if (!failure) {
    try {
      return await open();
    } catch (reason) {
      failure = reason;
    }
  }
  logFailure(failure);
  if (isDamaged(failure) && !renewed.has(path)) {
    renewed.add(path);
    try {
      await deleteSqliteFile(path);
      return await open();
    } catch (reason) {
      logFailure(reason);
    }
  }
  return openStore(inMemory);
}

/** Opens a database and puts it into the holder. `onLost` is called when its file fails later on. */
export async function openDatabase(
  name: string,
  path = name,
  onLost = () => undefined as void,
): Promise<string> {
  if (getRealmData().name === name) return name;
  const former = takeOpen();
  setRealmData({ name });
  await atMost(former?.close());
  try {
    const realm = await openSomehow(path, onLost);
    const holder = getRealmData();
    if (holder.name === name && !holder.realm) {
      setRealmData({ name, realm });
      // What they know comes from another member's database, or from a time without any.
      void defaultQueryClient.resetQueries({ predicate: readsDatabase });
    } else await atMost(realm.close());
  } catch (failure) {
    logFailure(failure);
  }
  return name;
}

/** Empties the holder, so that nothing reaches the database any more; its file closes last. */
export async function closeDatabase(name: string, step?: () => Promise<unknown>): Promise<string> {
  const realm = takeOpen();
  setRealmData({});
  await step?.();
  await atMost(realm?.close());
  return name;
}
