/*
 * Answers the requests by which a member opens locked episodes and looks back at what was spent on
 * them. Each purchase looks up the series or card first, then books coins or uses a coupon, and
 * turns a failed booking into a refusal. The histories are put together anew for each request from
 * the member's coin entries, the purchases in `films` and the coupons, so nothing is remembered
 * here between requests.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Coupon } from "../../coupons";
import type { Member } from "../../members";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";
import { page } from "./paging";

/** Days of watching everything, for coins. */
const cards = [
  { name: "WEEK", days: 7, marketPrice: 2900, specialPrice: 0, deductVelko: 2900 },
  { name: "MONTH", days: 30, marketPrice: 9900, specialPrice: 20, deductVelko: 7920 },
  { name: "QUARTER", days: 90, marketPrice: 24_900, specialPrice: 30, deductVelko: 17_430 },
];

const POOR = "Velko คงเหลือไม่เพียงพอ";
const day = (time: number) => thaiTime(time).split(" ")[0]!;

interface Spending {
  id: number;
  deductVelko: number;
  cardDays?: number;
  seriesId?: string;
  at: number;
}

/** The three ways to the locked episodes: coins for a series, coins for a card, a coupon. */
export const unlocking: Area = ({ accounts, clock, films, shopUrl }) => {
  // Spendings are booked as negative amounts, so the sign is turned: -2900 is shown as 2900. What
  // `about` holds depends on the kind: the id of a series, or the days of a card as text.
  const spendingsOf = (member: Member): Spending[] =>
    accounts
      .of(member)
      .coins.entries.filter(({ kind }) => kind === "SERIES" || kind === "SERIES_CARD")
      .map(({ id, amount, kind, about, at }) => ({
        id: Number(id),
        deductVelko: -amount,
        ...(kind === "SERIES" ? { seriesId: about } : { cardDays: Number(about) }),
        at,
      }))
      .reverse();

  // Each kind that the app can ask for, with the coupon states it covers; a locked coupon still
  // counts as valid.
  const states = { VALID: ["UNUSED", "LOCKED"], USED: ["USED"], EXPIRED: ["EXPIRED"] } as const;

  return {
    "GET /api/v2/public/web_series/membership_info": ({ member }) => {
      const until = films.membershipOf(member);
      return ok({
        memberShip: !!until,
        expirationEndThTime: until ? day(until) : "",
        memberCardTypeList: cards,
      });
    },
    "GET /api/v2/public/web_series/episode_eligibility": ({ query, member }) => {
      // `purchased` is judged by how many episodes are open to this member, not by looking for a
      // purchase.
      const series = films.findSeries(query.webSeriesId);
      if (!series) return refuse(1, "ไม่พบวิดีโอนี้");
      return ok({
        purchased: films.openEpisodes(series, member) === series.episodes,
        episodePrice: series.price,
        deductVelko: films.priceOf(series),
      });
    },

    "POST /api/v2/member/velko_consumption/buy_card": forMembers(({ member, body }) => {
      const card = cards.find(({ name }) => name === body.memberCardType);
      if (!card) return refuse(1, "ไม่พบบัตรสมาชิกประเภทนี้");
      const { coins } = accounts.of(member);
      const reason = `บัตรชมซีรีส์ ${card.days} วัน`;
      // The charge already has the percentage in `specialPrice` taken off: 9900 less 20 percent is
      // 7920. The days go into `about`, from where `spendingsOf` reads them back.
      const move = { amount: -card.deductVelko, kind: "SERIES_CARD", reason };
      // The coins go first, so that a member with too few gets no days added.
      if (!coins.book({ ...move, about: String(card.days) })) return refuse(1, POOR);
      films.extendMembership(member, card.days);
      return ok();
    }),
    "POST /api/v2/member/velko_consumption/buy_episode": forMembers(({ member, body }) => {
      const series = films.findSeries(body.webSeriesId);
      if (!series) return refuse(1, "ไม่พบวิดีโอนี้");
      // A series without a price cannot be bought either, and gets the same answer as one already
      // bought.
      if (!series.price || films.hasBought(series, member)) return refuse(1, "คุณซื้อซีรีส์นี้แล้ว");
      return films.buy(series, member) ? ok() : refuse(1, POOR);
    }),
    "POST /api/v2/member/web_series_coupon/exchange": forMembers((request) => {
      const { member, body } = request;
      const series = films.findSeries(body.webSeriesId);
      // Also refuses an unknown series, because the optional chaining then gives undefined.
      if (!series?.byCoupon) return refuse(1, "ซีรีส์นี้ใช้คูปองแลกไม่ได้");
      if (films.hasBought(series, member)) return refuse(1, "คุณซื้อซีรีส์นี้แล้ว");
      if (!films.exchange(series, member)) return refuse(1, "คุณไม่มีคูปองที่ใช้ได้");
      const message = say(request, "แลกซีรีส์สำเร็จ ดูได้ทุกตอนแล้ว", "兑换成功，全集已解锁");
      return { body: { code: 0, message, payload: null } };
    }),

    "GET /api/v2/member/velko_consumption/history": forMembers((request) => {
      // The row of a card has no `seriesId`, so its title stays undefined unless a series is
      // found.
      const rows = spendingsOf(request.member).map(({ seriesId, at, ...spending }) => {
        const series = films.findSeries(seriesId);
        return {
          ...spending,
          shortVideoTitle: series && say(request, series.th, series.zh),
          createThTime: thaiTime(at),
        };
      });
      return ok(page(request, rows));
    }),
    "GET /api/v2/member/episode-purchase/history": forMembers((request) => {
      const rows = films.purchasesOf(request.member).map(({ id, series, source, coins, at }) => ({
        id,
        webSeriesPageVo: {
          id: series.id,
          name: say(request, series.th, series.zh),
          cover: films.coverOf(series, shopUrl),
        },
        source,
        createThTime: thaiTime(at),
        deductVelko: coins,
      }));
      return ok(page(request, rows));
    }),
    "GET /api/v2/member/web_series_coupon/page": forMembers((request) => {
      const { member, query } = request;
      const { coupons } = accounts.of(member);
      const kind = String(query.webSeriesCouponType);
      // Looks only at the object's own keys, so that a word like "constructor" from the query
      // finds nothing. An unknown kind gives an empty page, not an error.
      const wanted = Object.hasOwn(states, kind) ? states[kind as keyof typeof states] : [];
      const found = wanted.length ? coupons.of("SERIES", ...wanted) : [];
      const record = (coupon: Coupon<"SERIES">) => {
        const series = films.findSeries(coupon.usedFor);
        // A coupon that becomes valid only tomorrow must not seem to be received tomorrow, so the
        // earlier of its beginning and now is shown.
        return {
          id: coupon.id,
          receiveTimeTh: thaiTime(Math.min(coupon.begins, clock.now())),
          validBeginDateTh: day(coupon.begins),
          validEndDateTh: day(coupon.ends),
          webSeriesId: series?.id,
          playEpisode: 1,
          cover: series && films.coverOf(series, shopUrl),
          webSeriesName: series && say(request, series.th, series.zh),
          usedTimeTh: coupon.usedAt ? thaiTime(coupon.usedAt) : undefined,
        };
      };
      return ok(page(request, found.reverse().map(record), 5));
    }),
  };
};
