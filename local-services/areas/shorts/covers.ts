/*
 * Finds a film by its id, on behalf of the member if there is one, and answers with its cover and
 * a few fields that depend on its kind. A series gives its name, any other film its creator's name
 * and id. An id that finds nothing is refused.
 */
import { isSeries } from "../../films";
import { ok, refuse, type Area } from "../../handlers";
import { say } from "../invitations/say";

/** What the card of a shared film tells. */
export const covers: Area = ({ films, shopUrl }) => ({
  "GET /api/v2/public/shorts/cover-info": (request) => {
    const title = films.find(request.query.shortsId, request.member);
    if (!title) return refuse(1, "ไม่พบวิดีโอสั้นนี้");
    const cover = { coverUrl: films.coverOf(title, shopUrl), coverBlurHash: "" };
    if (isSeries(title)) {
      const webSeriesName = say(request, title.th, title.zh);
      return ok({ ...cover, shortsOriginal: "WEB_SERIES", webSeriesName });
    }
    const { nickName, id } = title.creator;
    return ok({ ...cover, shortsOriginal: "PERSON", creator: nickName, creatorId: String(id) });
  },
});
