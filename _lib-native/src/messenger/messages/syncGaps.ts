let hasGap = false;

/** Messages came that could not be stored, so the next connection must ask for them again. */
export const noteGap = () => void (hasGap = true);
export const forgetGap = () => void (hasGap = false);
export const isSyncWhole = () => !hasGap;
