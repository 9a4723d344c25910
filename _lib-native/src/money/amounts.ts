import { addAmounts, compareAmounts, fixedAmount, multiplyAmounts, roundAmount } from "./decimal";
import type { Amount } from "./decimal";

const isEmpty = (amount: Amount): amount is "" | null | undefined =>
  amount === "" || amount === null || amount === undefined;

const grouped = (digits: string) => digits.replace(/\B(?=(\d{3})+(?!\d))/g, ",");

/**
 * Puts commas into an amount and changes no digit. Texts with more than the amount in them, such as
 * "1234.5฿×12", keep the rest as it is.
 */
export function Separateamount(amount: Amount): string | number {
  if (amount === 0) return 0;
  if (isEmpty(amount)) return "";
  const text = String(amount);
  const point = text.indexOf(".");
  if (point < 0) return /^-?\d+$/.test(text) ? grouped(text) : text;
  return grouped(text.slice(0, point)) + text.slice(point);
}

/** The amount with commas and exactly two decimals. */
export function Separateamounts(amount: Amount): string | number {
  if (amount === 0) return 0;
  if (isEmpty(amount)) return "";
  const fixed = fixedAmount(amount, 2);
  return fixed === undefined ? "" : Separateamount(fixed);
}

/** The product of two amounts, each taken at two decimals, as a whole number with commas. */
export function Multiply(a: Amount, b: Amount): string | number {
  if (isEmpty(a) || isEmpty(b) || a === 0 || b === 0) return 0;
  return Separateamount(
    fixedAmount(multiplyAmounts(fixedAmount(a, 2), fixedAmount(b, 2)), 0) ?? "",
  );
}

/** The sum of two amounts, at two decimals. */
export const accAdd = (a: Amount, b: Amount): number => roundAmount(addAmounts(a, b));

/** The amount when it is above nothing, else 0. */
export const getPositiveValue = (amount: Amount): number =>
  compareAmounts(amount, 0) > 0 ? addAmounts(amount) : 0;
