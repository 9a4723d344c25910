import { Separateamount, Separateamounts, type Amount } from "lib-native";

const withUnit = (text: string | number) => (text === "" ? "" : `${text}฿`);

/** An amount as the server sends it; nothing where there is none. */
export const baht = (amount: Amount) => withUnit(Separateamount(amount));

/** The same with two decimals. */
export const exactBaht = (amount: Amount) => withUnit(Separateamounts(amount));
