/** Browsers know their locales. */
export {};
