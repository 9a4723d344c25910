/*
 * Lists, deletes and describes the shorts of members, and shows their favourites, which can be
 * shorts or series. Both lists of shorts and the shorts among the favourites take their shape from
 * `work`, while series get the same fields filled differently. The shorts live in the shared
 * `films.shorts`, so a deletion is seen by the next request.
 */
import { isSeries, type Short } from "../../films";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import type { World } from "../../world";
import type { Opinions } from "./opinions";
import { page } from "./paging";

/** What members have published, and what they have kept. */
export function works({ films, shopUrl }: World, opinions: Opinions): Handlers {
  // A lost short has an empty `id` but keeps its `shortsId`, so the row can still be told apart.
  const work = (short: Short) => ({
    id: short.isLost ? "" : short.id,
    shortsId: short.id,
    playEpisode: 1,
    coverUrl: films.coverOf(short, shopUrl),
    coverBlurHash: "",
    personShortsOriginal: short.forwarded ? "FORWARD" : "OWN",
    visiblePermission: short.isPrivate ? "PRIVATE" : "ALL",
    showVideoViews: String(short.views),
  });

  return {
    "GET /api/v2/public/person-shorts": (request) => {
      const { memberId } = request.query;
      const theirs = films.shorts.filter(
        ({ creator, isPrivate }) => !isPrivate && String(creator.id) === String(memberId),
      );
      return ok(page(request, theirs.reverse().map(work)));
    },
    "GET /api/v2/member/person-shorts/my-shorts": forMembers((request) => {
      const own = films.shorts.filter(({ creator }) => creator === request.member);
      return ok(page(request, own.reverse().map(work)));
    }),
    "GET /api/v2/public/shorts/no_source": ({ query, member }) => {
      const short = films.shorts.find(({ id }) => id === String(query.shortsId));
      // Without the check for a member, a guest asking for an unknown short would compare
      // undefined with undefined and be shown the button.
      return ok({ showDeleteButton: !!member && short?.creator === member });
    },
    "PATCH /api/v2/member/shorts/delete": forMembers(({ member, body }) => {
      // An unknown id gives -1, where no short stands, so the next line refuses it. Without that,
      // `splice(-1, 1)` would take away the last short.
      const place = films.shorts.findIndex(({ id }) => id === String(body.id));
      if (films.shorts[place]?.creator !== member) return refuse(1, "คุณลบวิดีโอนี้ไม่ได้");
      films.shorts.splice(place, 1);
      return ok();
    }),

    "GET /api/v2/member/web_series/favorite/all_page": forMembers((request) => {
      const { member } = request;
      const rows = opinions.favouritesOf(member).map((id) => {
        // A favourite that is found nowhere still gets a row, with an empty `id` and its old
        // `shortsId`.
        const title = films.find(id, member) ?? films.shorts.find((short) => short.id === id);
        if (!title) return { id: "", shortsId: id, visiblePermission: "ALL", showVideoViews: "0" };
        if (!isSeries(title)) return work(title);
        // A series goes on at the episode in the member's history, or at the first if it was never
        // watched.
        const seen = films.historyOf(member).find((watched) => watched.id === id);
        return {
          id,
          shortsId: id,
          playEpisode: seen?.episode ?? 1,
          coverUrl: films.coverOf(title, shopUrl),
          coverBlurHash: "",
          personShortsOriginal: "",
          visiblePermission: "ALL",
          showVideoViews: String(title.views),
        };
      });
      return ok(page(request, rows));
    }),
  };
}
