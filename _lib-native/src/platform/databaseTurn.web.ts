let turn: Promise<void> | undefined;

const never = new Promise<void>(() => undefined);

/**
 * The databases belong to one tab of the browser, from its first look at them until it closes. To try
 * before that spoils them for this tab for good.
 */
export const databaseTurn = (): Promise<void> =>
  (turn ??= new Promise((begin) => {
    const hold = () => {
      begin();
      return never;
    };
    navigator.locks.request("databases", hold).catch(() => begin());
  }));
