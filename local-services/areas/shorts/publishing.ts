/*
 * Lets members publish an uploaded film, forward someone else's as their own entry, and count a
 * share. Publishing and forwarding both end in films.publish, one with fields from the body, the
 * other with most of them copied from the film found. The checks come first, so a refused request
 * changes nothing.
 */
import { isSeries } from "../../films";
import { forMembers, ok, refuse, type Area } from "../../handlers";

const GONE = "ไม่พบวิดีโอนี้";
/**
 * Body fields can be of any type; whatever is not a string counts as empty, so slice is sure to
 * work.
 */
const text = (value: unknown) => (typeof value === "string" ? value : "");

/** How members make shorts of their own, take over those of others, and pass them on. */
export const publishing: Area = ({ films }) => ({
  "POST /api/v2/member/shorts/publish": forMembers(({ member, body }) => {
    const url = text(body.originalUrl);
    // A member can publish just what they uploaded themselves. An unknown address gives undefined
    // and is refused the same way.
    if (films.uploads.get(url) !== member) return refuse(1, "ไม่พบไฟล์ที่อัปโหลด");
    const { id } = films.publish({
      creator: member,
      title: text(body.title).slice(0, 100),
      description: text(body.description).slice(0, 300),
      film: "sea",
      url,
      coverUrl: text(body.coverUrl),
      isPrivate: body.visiblePermission === "PRIVATE",
      mayForward: body.forwardPermission === "Y",
      maySave: body.downloadPermission === "Y",
    });
    return ok(id);
  }),

  "POST /api/v2/member/shorts/forward": forMembers(({ member, body }) => {
    const title = films.find(body.originalId, member);
    // Series are ruled out before creator and mayForward are read, as those belong to members'
    // films.
    if (!title || isSeries(title) || title.isLost) return refuse(1, GONE);
    if (title.creator === member) return refuse(1, "คุณส่งต่อวิดีโอของตัวเองไม่ได้");
    if (!title.mayForward) return refuse(1, "เจ้าของไม่อนุญาตให้ส่งต่อวิดีโอนี้");
    const { film, url, coverUrl, maySave } = title;
    // A forward points to the first film of its chain: if 8 forwards 7 and someone forwards 8, the
    // new one carries 7 too. The description falls back to the found film's when none is written.
    const { id } = films.publish({
      creator: member,
      title: title.title,
      description: text(body.description) || title.description,
      film,
      url,
      coverUrl,
      isPrivate: false,
      mayForward: true,
      maySave,
      forwarded: title.forwarded ?? title.id,
    });
    return ok({ id, visiblePermission: "ALL" });
  }),

  "POST /api/v2/member/shorts_share": forMembers(({ member, query }) => {
    const title = films.find(query.shortsId, member);
    if (!title) return refuse(1, GONE);
    if (!isSeries(title) && !title.mayForward) {
      return refuse(1, "เจ้าของไม่อนุญาตให้ส่งต่อวิดีโอนี้");
    }
    // The first share finds no entry and sets 1. It counts for the film that was shared, even if
    // that is itself a forward.
    films.shares.set(title.id, (films.shares.get(title.id) ?? 0) + 1);
    return ok({ content: isSeries(title) ? title.th : title.title });
  }),
});
