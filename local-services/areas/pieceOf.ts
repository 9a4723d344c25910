/** Players ask for a film piece by piece, and jump only where they get the pieces. */
export function pieceOf(data: Buffer, range: string | undefined) {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range ?? "") ?? [];
  if (first === undefined || Number(first) >= data.length) return { body: data };
  const piece = data.subarray(Number(first), last ? Number(last) + 1 : undefined);
  const end = Number(first) + piece.length - 1;
  return {
    status: 206,
    headers: { "Content-Range": `bytes ${first}-${end}/${data.length}` },
    body: piece,
  };
}
