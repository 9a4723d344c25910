/** Phones have a way of their own to press for long without a finger. */
export const holdByKey = () => undefined;
