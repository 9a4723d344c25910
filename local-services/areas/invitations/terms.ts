/** So many coins for a baht. */
export const COINS = 100;

/** From which balance on commission can be withdrawn, what that costs, and from which sum on it is free. */
export const withdrawalTerms = { least: 100, fee: 10, free: 500 };

/** Sums as people type them, with two decimals at most; 0 for anything else. */
export const typedSum = (text: unknown) =>
  /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(String(text)) ? Number(text) : 0;
