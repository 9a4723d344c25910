/**
 * A value as one segment of a path. Values come from links, chats and servers, and none of them may
 * change which address is called.
 */
export function pathValue(value: unknown): string {
  const text = value === null || value === undefined ? "" : String(value);
  return text === "." || text === ".." ? "" : encodeURIComponent(text);
}
