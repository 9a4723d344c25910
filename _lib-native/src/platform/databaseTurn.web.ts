let turn: Promise<void> | undefined;

const never = new Promise<void>(() => undefined);

/** A page that is just being left needs a moment to let go. */
const PATIENCE = 3000;

/**
 * The stored databases belong to one tab of the browser, from its first look at them until it closes.
 * Further tabs keep theirs in memory, like a phone on which the member has just logged in.
 */
export const databaseTurn = (): Promise<void> =>
  (turn ??= new Promise((begin) => {
    const hold = () => {
      begin();
      return never;
    };
    const signal = AbortSignal.timeout(PATIENCE);
    navigator.locks.request("databases", { signal }, hold).catch(() => begin());
  }));
