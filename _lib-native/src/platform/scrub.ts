const secretName =
  /authorization|token|password|passwd|captcha|cookie|mobile|email|idcard|bank|^code$/i;
/** Query strings carry tokens, numbers and codes; ten digits or more are a phone, bank or id number. */
const secretText = /\?[^\s"']*|\bBearer \S+|\b\d{10,}\b/g;
/** Deeper than any report goes, unless something leads back to itself. */
const deepest = 12;

/** A copy of a crash report or breadcrumb without what would give a member away. */
export function scrub<Value>(value: Value, depth = 0): Value {
  if (typeof value === "string") return value.replace(secretText, "[…]") as Value;
  if (typeof value !== "object" || value === null) return value;
  if (depth > deepest) return "[…]" as Value;
  if (Array.isArray(value)) return value.map((item) => scrub(item, depth + 1)) as Value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      secretName.test(name) ? "[…]" : scrub(field, depth + 1),
    ]),
  ) as Value;
}
