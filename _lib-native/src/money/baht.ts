import { Separateamount, Separateamounts } from "./amounts";
import type { Amount } from "./decimal";

/** An amount as the server sends it, without commas; nothing where there is none. */
export const plainBaht = (amount: Amount) => (amount || amount === 0 ? `${amount}฿` : "");

export const baht = (amount: Amount) => plainBaht(Separateamount(amount));

/** The same with two decimals. */
export const exactBaht = (amount: Amount) => plainBaht(Separateamounts(amount));
