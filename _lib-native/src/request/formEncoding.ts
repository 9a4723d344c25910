export type FormRecord = object;

/**
 * Pairs of name and value in the given order. An absent field is left out and an array repeats its
 * name. Null is an empty field in a body (`name=`) and nothing in a query.
 */
function encode(record: FormRecord, nullField: "empty" | "left out"): string {
  const pairs: string[] = [];
  const add = (name: string, value: unknown) => {
    if (value === undefined || (value === null && nullField === "left out")) return;
    const text = value === null ? "" : String(value);
    pairs.push(`${encodeURIComponent(name)}=${encodeURIComponent(text)}`);
  };
  for (const [name, value] of Object.entries(record)) {
    if (Array.isArray(value)) value.forEach((item) => add(name, item));
    else add(name, value);
  }
  return pairs.join("&");
}

export const encodeBody = (record: FormRecord) => encode(record, "empty");
export const encodeQuery = (record: FormRecord) => encode(record, "left out");

/** The path with its query; a given record adds "?" even when it is empty. */
export function getUrl(path: string, params?: FormRecord): string {
  return params ? `${path}?${encodeQuery(params)}` : path;
}
