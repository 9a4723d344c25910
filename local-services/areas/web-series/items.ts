/*
 * Answers requests for series and shorts: the feed, single titles, lists by category, view counts
 * and a member's play history. Titles come from the shared films object, mostly looked up for the
 * member who asks. One helper shapes a title in full for playing, another makes the short entry
 * that the series lists show. Watching is written back through the same films object, which is
 * where the full shape finds the episode to resume.
 */
import { categories } from "../../films/titles";
import { isSeries, type Series, type Title } from "../../films";
import { forMembers, ok, refuse, type Area, type HandlerRequest } from "../../handlers";
import type { Member } from "../../members";
import { say } from "../invitations/say";
import { page } from "./paging";

const GONE = "ไม่พบวิดีโอนี้";

/** Series and shorts as the feed, the theater and the lists ask for them. */
export const items: Area = (world) => {
  const { films, shopUrl } = world;

  /** A title at one of its episodes, with the films that are open to whoever asks. */
  function item(request: HandlerRequest, title: Title, episode?: unknown) {
    const { member } = request;
    const common = {
      id: title.id,
      shortsType: "VIDEO",
      coverUrl: films.coverOf(title, shopUrl),
      coverBlurHash: "",
      videoViews: title.views,
    };
    // A short has a single episode and a creator, and its permissions come from its own flags. A
    // series below sends fixed values for most of these and has creator "0".
    if (!isSeries(title)) {
      // A lost short is still sent, but with an empty address in place of its film.
      const url = title.isLost ? "" : films.filmOf(title, 1, shopUrl);
      // The source is looked up without a member. If it is not found, the id of the original is
      // still sent, while its name and creator stay undefined.
      const source = title.forwarded ? films.find(title.forwarded) : undefined;
      return {
        ...common,
        original: "PERSON",
        title: title.title,
        description: title.description,
        resourceUrl: url,
        originalUrl: title.isHeavy ? `${shopUrl}/films/heavy/${title.film}.mp4` : url,
        episodes: 1,
        lastWebisode: 1,
        creatorId: String(title.creator.id),
        forwardPermission: title.mayForward ? "Y" : "N",
        downloadPermission: title.maySave ? "Y" : "N",
        visiblePermission: title.isPrivate ? "PRIVATE" : "ALL",
        personOriginal: title.forwarded ? "FORWARD" : "OWN",
        originalId: title.forwarded,
        originalName: source && (isSeries(source) ? source.th : source.creator.nickName),
        originalCreatorId: source && !isSeries(source) ? String(source.creator.id) : undefined,
      };
    }
    const seen = member && films.historyOf(member).find(({ id }) => id === title.id);
    // The episode asked for comes first, then the one this member watched last, then 1; 0 or text
    // that is no number falls through to the next. The result is held between 1 and the number of
    // episodes below: asking for 30 of 24 gives 24, and -2 gives 1.
    const wanted = Number(episode) || seen?.episode || 1;
    // Only the episodes open to this member are listed, so the list can be shorter than the
    // episode count. An episode's id is the title's id followed by three digits: the first of
    // title "2" is "2001", the twelfth of title "20" is "20012".
    return {
      ...common,
      original: "WEB_SERIES",
      title: say(request, title.th, title.zh),
      description: say(request, title.aboutTh, title.aboutZh),
      episodes: title.episodes,
      lastWebisode: Math.min(Math.max(1, wanted), title.episodes),
      lastPlaybackPosition: seen?.position ?? 0,
      webisodeList: Array.from({ length: films.openEpisodes(title, member) }, (_, place) => ({
        id: `${title.id}${String(place + 1).padStart(3, "0")}`,
        videoUrl: films.filmOf(title, place + 1, shopUrl),
      })),
      originalUrl: films.filmOf(title, 1, shopUrl),
      freeStatus: !title.price,
      webSeriesCouponId: title.byCoupon ? "1" : null,
      creatorId: "0",
      forwardPermission: "N",
      downloadPermission: title.price ? "N" : "Y",
      visiblePermission: "ALL",
    };
  }

  const answer = (request: HandlerRequest, episode?: unknown) => {
    const title = films.find(request.query.id, request.member);
    return title ? ok(item(request, title, episode)) : refuse(1, GONE);
  };

  // The reduction is worked out from both prices: 30 instead of 40 leaves 75 percent, which is
  // shown as "-25%". Without a reduced price the field stays undefined.
  const entry = (request: HandlerRequest, series: Series) => ({
    id: series.id,
    name: say(request, series.th, series.zh),
    cover: films.coverOf(series, shopUrl),
    videoViews: series.views,
    purchaseStatus: films.hasBought(series, request.member),
    freeStatus: !series.price,
    latestStatus: !!series.isNew,
    specialOfferStatus: series.reduced !== undefined,
    reducePercentage:
      series.reduced && `-${Math.round(100 - (series.reduced / series.price) * 100)}%`,
  });

  // Without a member the request still succeeds, but nothing is remembered. The title is checked
  // first, so the history gets no entry for an id that cannot be found.
  const seen = (member: Member | undefined, body: Record<string, unknown>) => {
    const title = films.find(body.webSeriesId, member);
    if (!title) return refuse(1, GONE);
    const episode = Number(body.playEpisode) || 1;
    if (member) films.watch(member, title.id, episode, Number(body.videoPlayPosition) || 0);
    return ok();
  };

  return {
    "GET /api/v2/public/shorts/item/recommend": (request) => {
      const { id, direction, episode } = request.query;
      // "current" means the title with this id itself; otherwise the id only marks the place from
      // which to step through the feed.
      if (direction === "current") return answer(request, episode);
      const feed = films.feedOf(request.member);
      const here = feed.findIndex((title) => title.id === String(id));
      // Forward wraps round: after the last title comes the first, and an id that is not in the
      // feed also leads to the first, since -1 + 1 is 0. Backward does not wrap, so before the
      // first title the answer is a success with no item in it.
      const there = direction === "previous" ? feed[here - 1] : feed[(here + 1) % feed.length];
      return ok(there && item(request, there));
    },
    "GET /api/v2/public/shorts/item": (request) => answer(request, request.query.episode),
    "GET /api/v2/public/shorts/find_id": (request) => answer(request),
    "GET /api/v2/public/web_series/item": (request) => answer(request),
    "GET /api/v2/public/web_series/detail": (request) => answer(request),
    "GET /api/v2/public/web_series/item/next": (request) => {
      const by = request.query.upOrDown === "up" ? -1 : 1;
      // Here neither end wraps, and a step past one gives a success without a series. An unknown
      // id counts as place -1, so going down from it gives the first series.
      const place = films.series.findIndex(({ id }) => id === request.query.id) + by;
      const series = films.series[place];
      return ok(series && item(request, series));
    },

    "GET /api/v2/public/web_series/all": (request) =>
      ok(
        page(
          request,
          films.series.map((series) => entry(request, series)),
        ),
      ),
    "GET /api/v2/public/web_series/category": (request) =>
      ok(categories.map(({ originalId, th, zh }) => ({ originalId, name: say(request, th, zh) }))),
    "GET /api/v2/public/web_series/by_category": (request) => {
      const { categoryId } = request.query;
      // Without a category, every series is listed.
      const found = films.series.filter(
        (series) => !categoryId || series.categories.includes(String(categoryId)),
      );
      return ok(
        page(
          request,
          found.map((series) => entry(request, series)),
        ),
      );
    },

    "POST /api/v2/public/web-series/history/insert": ({ member, body }) => seen(member, body),
    "POST /api/v2/public/web-series/videoViews/update": ({ member, body }) => {
      const title = films.find(body.webSeriesId, member);
      if (!title) return refuse(1, GONE);
      // The count is raised on the shared title itself, so later answers show it. Each request
      // adds one, whoever sends it.
      title.views += 1;
      return ok();
    },

    "GET /api/v2/member/web-series/all_play-history": forMembers((request) => {
      const { member } = request;
      const rows = films.historyOf(member).map((watched) => {
        const title = films.find(watched.id, member);
        // A short that find does not give this member may still exist, so the plain list of shorts
        // is searched as well. Such a row keeps its id and cover but is marked "PRIVATE".
        const hidden = !title && films.shorts.find(({ id }) => id === watched.id);
        const shown = title ?? hidden;
        // A row whose title is gone altogether, or whose short is lost, stays in the history with
        // an empty id. A lost short still has its cover.
        const isLost = !shown || (!isSeries(shown) && shown.isLost);
        return {
          id: isLost ? "" : watched.id,
          coverUrl: shown ? films.coverOf(shown, shopUrl) : "",
          visiblePermission: hidden ? "PRIVATE" : "ALL",
          playEpisode: watched.episode,
          videoPlayPosition: watched.position,
        };
      });
      return ok(page(request, rows));
    }),
  };
};
