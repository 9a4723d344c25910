/** Reads JSON from peers, servers and storage; what cannot be read gives the fallback. */
export function parseJson<Value>(text: string | null | undefined, fallback: Value): Value {
  if (!text) return fallback;
  try {
    return (JSON.parse(text) as Value) ?? fallback;
  } catch {
    return fallback;
  }
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

/** The records of a server's list: one that is none does not take its neighbours with it. */
export const recordsOf = <Item extends object>(list: readonly Item[] | null | undefined): Item[] =>
  Array.isArray(list) ? (list as Item[]).filter((item) => isRecord(item)) : [];
