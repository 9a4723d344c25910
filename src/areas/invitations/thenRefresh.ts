import { refreshAll } from "lib-native";

/**
 * The outcome of a write, a failure too, once what it may have changed has been read anew: one thing
 * after the other, in the order given.
 */
export async function thenRefresh<Reply>(
  write: Promise<Reply>,
  ...refreshes: (() => Promise<unknown>)[]
): Promise<Reply> {
  const refreshInTurn = async () => {
    for (const refresh of refreshes) await refresh();
  };
  try {
    return await write;
  } finally {
    await refreshAll(refreshInTurn());
  }
}
