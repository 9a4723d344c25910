/*
 * Sends films and covers from disk, whole or in the piece that the range header asks for. The
 * requested name must be in a set built from the film table before it becomes part of a path;
 * other names get a 404.
 */
import { readFile } from "node:fs/promises";

import { filmNames } from "../../films/titles";
import type { Area } from "../../handlers";
import { pieceOf } from "../pieceOf";

const known = new Set(filmNames.flatMap((name) => [`${name}.mp4`, `${name}.jpg`]));

/** The films and their covers: only those of the table, whatever a request names. */
export const films: Area = () => ({
  "GET /films/*": async ({ rest, headers }) => {
    if (!known.has(rest)) return { status: 404, body: "" };
    const data = await readFile(new URL(`../../films/${rest}`, import.meta.url));
    const piece = pieceOf(data, headers.range);
    const type = rest.endsWith(".mp4") ? "video/mp4" : "image/jpeg";
    const about = {
      "Content-Type": type,
      "Accept-Ranges": "bytes",
      "Cache-Control": "max-age=3600",
    };
    // Headers that come with the piece are spread last, so they win over the common ones.
    return { ...piece, headers: { ...about, ...piece.headers } };
  },
});
