/**
 * Names the cart's cache entry for reading, flushing and resetting alike.
 */
export const cartInfoQueryKey = "cartInfo";
