import { log } from "../../log/log";
import { defaultQueryClient } from "../../query/queryClient";
import { failureText } from "../connection/failureText";
import { readsDatabase } from "../database/databaseQueries";
import { openStore } from "../database/openStore";
import { getRealmData, setRealmData } from "../database/realmHolder";
import { atMost } from "./atMost";

/** One database a member; the flag is part of what callers pass, and no name depends on it. */
export const getRealmDbName = (memberId: string, _flag: boolean) =>
  `chat-${encodeURIComponent(memberId)}`;

/**
 * Opens a database and puts it into the holder. One that failed to open is not tried again before the
 * holder has been emptied.
 */
export async function openDatabase(name: string, path = name): Promise<string> {
  const former = getRealmData();
  if (former.name === name) return name;
  setRealmData({ name });
  await atMost(former.realm?.close());
  try {
    const realm = await openStore(path);
    const holder = getRealmData();
    if (holder.name === name && !holder.realm) {
      setRealmData({ name, realm });
      // What they know comes from another member's database, or from a time without any.
      void defaultQueryClient.resetQueries({ predicate: readsDatabase });
    } else await atMost(realm.close());
  } catch (failure) {
    log.error("database", "数据库打开失败", failureText(failure));
  }
  return name;
}

/** Empties the holder, so that nothing reaches the database any more; its file closes last. */
export async function closeDatabase(name: string, step?: () => Promise<unknown>): Promise<string> {
  const { realm } = getRealmData();
  setRealmData({});
  await step?.();
  await atMost(realm?.close());
  return name;
}
