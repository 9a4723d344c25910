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
