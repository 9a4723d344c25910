/** A browser keeps its own order among the pages that sound. */
export const setFilmSound = (): Promise<unknown> => Promise.resolve();
