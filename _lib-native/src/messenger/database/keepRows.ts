const isSame = (one: unknown, other: unknown) =>
  one === other ||
  (one instanceof Date && other instanceof Date && one.getTime() === other.getTime());

function isSameRow(one: Row, other: Row): boolean {
  const names = Object.keys(other);
  return (
    names.length === Object.keys(one).length &&
    names.every((name) => isSame(one[name], other[name]))
  );
}

interface Row extends Record<string, unknown> {
  id: string;
}

const isRow = (value: unknown): value is Row =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Rows that are read again and have not changed stay the objects that they were, so that only what has
 * changed is drawn anew. The query cache does so itself, but takes no two dates for equal.
 */
export function keepRows(former: unknown, next: unknown): unknown {
  if (!Array.isArray(former) || !Array.isArray(next)) {
    return isRow(former) && isRow(next) && isSameRow(former, next) ? former : next;
  }
  const known = new Map((former as Row[]).map((row) => [row.id, row]));
  const rows = (next as Row[]).map((row) => {
    const before = known.get(row.id);
    return before && isSameRow(before, row) ? before : row;
  });
  const isUnchanged =
    rows.length === former.length && rows.every((row, place) => row === former[place]);
  return isUnchanged ? former : rows;
}
