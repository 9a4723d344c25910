/**
 * Keeps the cart query's key in one place for its users.
 */
export const cartInfoQueryKey = "cartInfo";
