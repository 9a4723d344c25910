/** Fulfilled once the app may open its databases. A phone runs it once, so they are always free. */
export const databaseTurn = async (): Promise<void> => undefined;
