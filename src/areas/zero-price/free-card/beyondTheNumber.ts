/** How many users a new order has beaten, as its number tells. */
export const beyondTheNumber = (id?: number | string): number | string =>
  typeof id === "string" && id.length > 4 ? `1${id.slice(0, 4)}` : 10000;
