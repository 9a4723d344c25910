/**
 * Serves as the query key under which the credit record is cached.
 */
export const creditInfoKey = "/api/public/creditInfo";
