/** 24 hexadecimal digits in lower case; the first 8 are the second in which the id was made. */
export type ObjectId = string;

const hex = (value: number, digits: number) => value.toString(16).padStart(digits, "0");
const anyBelow = (limit: number) => Math.floor(Math.random() * limit);

const thisProcess = hex(anyBelow(2 ** 40), 10);
// Starts in the lower half, so that a running app never wraps it and its ids keep rising.
let counter = anyBelow(2 ** 23);

const secondOf = (id: ObjectId) => parseInt(id.slice(0, 8), 16);
const secondsNow = () => Math.floor(Date.now() / 1000);

function nextId(leastSecond: (rest: string) => number): ObjectId {
  counter = (counter + 1) % 2 ** 24;
  const rest = thisProcess + hex(counter, 6);
  return hex(Math.max(secondsNow(), leastSecond(rest)), 8) + rest;
}

/** A new id, above all that this process made before. */
export const newObjectId = (): ObjectId => nextId(() => 0);

/** A new id above that of another phone, whose clock may be ahead: in the same second, or in the next. */
export const newObjectIdAbove = (other: ObjectId): ObjectId =>
  nextId((rest) => secondOf(other) + (rest > other.slice(8) ? 0 : 1));

/** Below every id that is made so many seconds from now. */
export const objectIdAhead = (seconds: number): ObjectId =>
  hex(secondsNow() + seconds, 8) + "0".repeat(16);

const plain = /^[0-9a-f]{24}$/;

export const isObjectId = (text: unknown): text is ObjectId =>
  typeof text === "string" && (plain.test(text) || plain.test(text.toLowerCase()));

/** The id that a text from outside writes. Throws when it writes none. */
export function toObjectId(text: string): ObjectId {
  if (plain.test(text)) return text;
  if (!isObjectId(text)) throw new Error(`Not an object id: ${String(text).slice(0, 40)}`);
  return text.toLowerCase();
}
