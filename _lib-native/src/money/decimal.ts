/** An exact decimal: a whole number of units of 10 to the power of minus `places`. */
interface Decimal {
  units: bigint;
  places: number;
}

export type Amount = number | string | null | undefined;

/** A server's amount, "1,234.50" included; an absent amount or another text is no number. */
function parse(amount: Amount): Decimal | undefined {
  if (amount === null || amount === undefined) return undefined;
  const text = String(amount).replaceAll(",", "").trim();
  const match = /^([+-]?)(\d*)\.?(\d*)(?:e([+-]?\d+))?$/i.exec(text);
  if (!match || (!match[2] && !match[3])) return undefined;
  const [, sign, whole, fraction = "", exponent = "0"] = match;
  const units = BigInt(`${whole}${fraction}`) * (sign === "-" ? -1n : 1n);
  const places = fraction.length - Number(exponent);
  return places >= 0 ? { units, places } : { units: units * 10n ** BigInt(-places), places: 0 };
}

const zero: Decimal = { units: 0n, places: 0 };

const atPlaces = ({ units, places }: Decimal, wanted: number) =>
  units * 10n ** BigInt(wanted - places);

/** Halves go away from zero, as on a bill. */
function round({ units, places }: Decimal, wanted: number): Decimal {
  if (places <= wanted) return { units: atPlaces({ units, places }, wanted), places: wanted };
  const step = 10n ** BigInt(places - wanted);
  const half = units < 0n ? -step / 2n : step / 2n;
  return { units: (units + half) / step, places: wanted };
}

function write({ units, places }: Decimal): string {
  const digits = (units < 0n ? -units : units).toString().padStart(places + 1, "0");
  const sign = units < 0n ? "-" : "";
  if (places === 0) return `${sign}${digits}`;
  return `${sign}${digits.slice(0, -places)}.${digits.slice(-places)}`;
}

const number = (decimal: Decimal) => Number(write(decimal));

const sum = (a: Decimal, b: Decimal, sign: 1n | -1n = 1n): Decimal => {
  const places = Math.max(a.places, b.places);
  return { units: atPlaces(a, places) + sign * atPlaces(b, places), places };
};

/** The exact sum of all amounts; absent ones count as nothing. */
export const addAmounts = (...amounts: Amount[]): number =>
  number(amounts.map((amount) => parse(amount) ?? zero).reduce((a, b) => sum(a, b), zero));

export const subtractAmounts = (from: Amount, amount: Amount): number =>
  number(sum(parse(from) ?? zero, parse(amount) ?? zero, -1n));

/** The exact product; it keeps all its decimals until `roundAmount`. */
export function multiplyAmounts(a: Amount, b: Amount): number {
  const left = parse(a) ?? zero;
  const right = parse(b) ?? zero;
  return number({ units: left.units * right.units, places: left.places + right.places });
}

export const roundAmount = (amount: Amount, places = 2): number =>
  number(round(parse(amount) ?? zero, places));

/** Below 0, 0 or above 0, as the first amount is less than, equal to or more than the second. */
export function compareAmounts(a: Amount, b: Amount): number {
  const { units } = sum(parse(a) ?? zero, parse(b) ?? zero, -1n);
  return units === 0n ? 0 : units < 0n ? -1 : 1;
}

/** The amount with exactly so many decimals; nothing where there is no amount. */
export function fixedAmount(amount: Amount, places: number): string | undefined {
  const decimal = parse(amount);
  return decimal && write(round(decimal, places));
}

export const isAmount = (amount: Amount): boolean => parse(amount) !== undefined;
