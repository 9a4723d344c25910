/**
 * Gives phones nothing to do; the empty export makes this a module that can be imported.
 */
export {};
