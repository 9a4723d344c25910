/** The bare shell has no page to wait for. */
export const firstPage = Promise.resolve();
