import { soundOrFilm } from "../../chat/media";
import type { Area } from "../../handlers";
import { pieceOf } from "../pieceOf";

/** The voices and films of people who live in this program. */
export const said: Area = () => ({
  "GET /said/*": ({ rest, headers }) => {
    const file = soundOrFilm(rest);
    if (!file) return { status: 404, body: "" };
    const piece = pieceOf(file.data, headers.range);
    const about = { "Content-Type": file.type, "Accept-Ranges": "bytes" };
    return { ...piece, headers: { ...about, ...piece.headers } };
  },
});
