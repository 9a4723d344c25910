/*
 * Serves the counts beside a film and changes a member's likes and favourites. Each number of
 * likes or favourites joins a fixed share, worked out from the title's id, with what members have
 * done in the shared Opinions object. The function that gathers the counts also serves the
 * deletion of comments, which sends back fresh ones.
 */
import { isSeries } from "../../films";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import type { Member } from "../../members";
import type { World } from "../../world";
import type { Opinions } from "./opinions";

const GONE = "ไม่พบวิดีโอนี้";

/** How many people liked a title before this world began; always the same for one number. */
const before = (id: string, factor: number) => ((Number(id) * 37) % 61) * factor + factor;

export function statisticsOf(
  { films }: World,
  opinions: Opinions,
  titleId: string,
  episode: number,
  member?: Member,
) {
  // A series has no creator to name, and neither has a title that is not found for this member.
  // The counts are given all the same.
  const title = films.find(titleId, member);
  const creator = title && !isSeries(title) ? title.creator : undefined;
  // For title "2" the fixed share of likes is 98: 2 * 37 is 74, which leaves 13 modulo 61, and 13
  // * 7 + 7 is 98. With factor 3 it has 42 favourites. What members add is counted on top.
  const likes = opinions.likesOf(titleId);
  return {
    webSeriesId: titleId,
    episode,
    creatorId: creator && String(creator.id),
    avatar: creator?.avatar,
    liked: !!member && likes.has(member.id),
    likeNum: before(titleId, 7) + likes.size,
    favored: !!member && opinions.favouritesOf(member).includes(titleId),
    favoriteNum: before(titleId, 3) + opinions.fansOf(titleId),
    episodeCommentNum: opinions.commentsOn(titleId, episode).length,
    shareNum: films.shares.get(titleId) ?? 0,
  };
}

/** Likes and favourites, and the counts beside the film. */
export function statistics(world: World, opinions: Opinions): Handlers {
  const { films } = world;
  // Wraps a change so that it runs only for a title this member can find, and with the title's own
  // id, not the value sent in the body. Repeating a like or an unlike changes nothing more.
  const change = (run: (member: Member, titleId: string) => unknown) =>
    forMembers(({ member, body }) => {
      const title = films.find(body.webSeriesId, member);
      if (!title) return refuse(1, GONE);
      run(member, title.id);
      return ok();
    });

  return {
    "GET /api/v2/public/shorts/statistic-member-follow/*": ({ rest, member }) => {
      // The path ends in id and episode: "12/3" is the third episode of title "12", and "12" alone
      // means its first.
      const [id = "", episode] = rest.split("/");
      if (!films.find(id, member)) return refuse(1, GONE);
      return ok(statisticsOf(world, opinions, id, Number(episode) || 1, member));
    },
    "POST /api/v2/member/web_series/statistics/like": change((member, id) =>
      opinions.likesOf(id).add(member.id),
    ),
    "PATCH /api/v2/member/web_series/statistics/unlike": change((member, id) =>
      opinions.likesOf(id).delete(member.id),
    ),
    "POST /api/v2/member/web_series/statistics": change((member, id) => opinions.keep(member, id)),
    "PATCH /api/v2/member/web_series/statistics": change((member, id) =>
      opinions.drop(member, [id]),
    ),
    "PATCH /api/v2/member/web_series/statistics/batch_remove": forMembers(({ member, body }) => {
      // Takes one id or a list of them, as strings or numbers. Titles are not looked up here, so
      // favourites whose title is gone can be removed too.
      opinions.drop(member, [body.webSeriesIds].flat().map(String));
      return ok();
    }),
  };
}
