/** By the phone's clock, in the Gregorian calendar. */
export const getCurrentYear = () => new Date().getFullYear();
