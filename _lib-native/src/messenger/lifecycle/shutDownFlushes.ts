type Flush = () => Promise<unknown>;

let flushes: Flush[] = [];

/** What empties the screens of a member who leaves, in this order. Handed over at start. */
export const setShutDownFlushes = (all: Flush[]) => void (flushes = all);

export async function flushAfterShutDown(): Promise<void> {
  for (const flush of flushes) await flush().catch(() => undefined);
}
