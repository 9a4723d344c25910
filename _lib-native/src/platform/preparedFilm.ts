/** The phone's player starts by itself as soon as there is a view for it. */
export const prepareFilm = (_url?: string): void => undefined;
