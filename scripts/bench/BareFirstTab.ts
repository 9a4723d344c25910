const ready = Promise.resolve();

/** The bare shell has no page to wait for. */
export const FirstTab = { load: () => ready };
