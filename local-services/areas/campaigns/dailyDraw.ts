/*
 * Runs the prize draw: it settles how a draw is paid for, picks the prize, records the win and
 * hands the prize over. A draw uses up a free draw from the desk, one of the day's shared places,
 * or coins. Wins, places and the prize set for the next draw live in memory and are shared by all
 * members. Two spoken commands, registered with words, set the next prize and the number of places
 * left.
 */
import type { MemberAccounts } from "../../accounts";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import type { Member } from "../../members";
import { chineseFor } from "../../refusals";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";
import type { CampaignDesk } from "./campaignDesk";

const PRICE = 1000;
const PLACES = 500;
const DAY = 86_400_000;

interface Prize {
  name: string;
  /** It arrives at once; nothing to give where people look at it first. */
  give?: (accounts: MemberAccounts, now: number) => unknown;
}

const coupon = (value: number): Prize => ({
  name: `ฟรีคูปอง ${value} บาท`,
  // The second argument is the moment of the draw, which becomes the start of the coupon's 30
  // days.
  give: ({ coupons }, begins) =>
    coupons.add({
      ...{ kind: "BILL", name: "ฟรีคูปอง", value, channel: "GIFT" },
      ...{ begins, ends: begins + 30 * DAY },
    }),
});

const velko = (amount: number): Prize => ({
  name: `${amount} Velko`,
  give: ({ coins }) => coins.book({ amount, kind: "LOTTERY", reason: "รางวัลจากการจับรางวัล" }),
});

/** In the order in which they are won, so that everybody sees something else each time. */
const prizes: Record<string, Prize> = {
  FreeCoupon20: coupon(20),
  "500Velko": velko(500),
  WebSeriesCoupon: {
    name: "คูปองแลกซีรีส์ฟรี",
    give: ({ coupons }, begins) =>
      coupons.add({
        ...{ kind: "SERIES", name: "คูปองแลกซีรีส์ฟรี", value: 0, channel: "GIFT" },
        ...{ begins, ends: begins + 7 * DAY },
      }),
  },
  FreeCoupon10: coupon(10),
  MonthCard: {
    name: "บัตรสมาชิกรายเดือน",
    give: ({ cards }) => cards.give("MONTH", "LOTTERY"),
  },
  WithdrawbillPercent50: { name: "ลด 50% สำหรับยอดคืน" },
  FreeCoupon50: coupon(50),
  FullRefundWithdrawal: { name: "ถอนแล้วคืนครบ" },
  CreditLimit3000: {
    name: "วงเงินเพิ่ม 3,000 บาท",
    give: ({ credit }) =>
      credit.book({ amount: 3000, kind: "LIMIT_LOTTERY", reason: "รางวัลจากการจับรางวัล" }),
  },
  HalfYearCard: {
    name: "บัตรสมาชิกรายครึ่งปี",
    give: ({ cards }) => cards.give("HAIFYEAR", "LOTTERY"),
  },
  "50BahtCashPrize": {
    name: "เงินสด 50 บาท",
    give: ({ reward }) => reward.book({ amount: 50, kind: "AWARD", reason: "รางวัลจากการจับรางวัล" }),
  },
  "1000Velko": velko(1000),
  "5000Velko": velko(5000),
  FreeSinglePrize: { name: "ฟรี 1 บิล" },
};

/**
 * The code is a key of prizes, and the list of wins finds the prize's name through it.
 */
interface Win {
  id: number;
  member: Member;
  code: string;
  at: number;
}

/** One prize for each draw: free while there are places, otherwise for coins. */
export function dailyDraw({ accounts, clock, words }: World, desk: CampaignDesk): Handlers {
  // Everybody's wins in the order drawn. Nothing is taken out, so the length plus one is an unused
  // id.
  const wins: Win[] = [];
  /** Who has had one of the day's places, and on which day. */
  const placed = new Map<Member, string>();
  // The day shows whether the count still holds. The empty start matches no day, so the first look
  // fills it in.
  let places = { day: "", left: 0 };
  // Set by the "prize" command and used up by the next draw that is paid for, whoever makes it.
  let next: string | undefined;

  words.add(
    "prize",
    `the next draw wins what you say: ${Object.keys(prizes).join(", ")}`,
    (said) => {
      const [code = ""] = said.rest;
      // hasOwn also turns away names that every object inherits, such as "toString", and the empty
      // code of a command without a word.
      if (!Object.hasOwn(prizes, code)) throw new Error(`"${code}" is no prize.`);
      next = code;
    },
  );
  words.add("places", "so many free draws are left today, or none", ({ rest: [left = "0"] }) => {
    if (!/^\d{1,3}$/.test(left)) throw new Error(`"${left}" is no number of draws.`);
    // Stamped with today, so placesLeft keeps this number until the day changes. The constant
    // today is declared further down, so this callback must not run before the setup has got
    // there.
    places = { day: today(), left: Number(left) };
  });

  const today = () => new Date(clock.now()).toDateString();

  /** Most of them are gone by the time anybody looks. */
  const placesLeft = () => {
    // The first look on a new day starts again at 500 * 0.274, which is 137 places.
    if (places.day !== today()) places = { day: today(), left: Math.round(PLACES * 0.274) };
    return places.left;
  };

  // Compares days, so yesterday's entry stops counting without being cleared.
  const mayTakePlace = (member: Member) => placed.get(member) !== today();

  /** Free where a free draw was confirmed, or not at all: nobody pays for one. */
  const pay = (member: Member, free: boolean, orderFree: boolean): string | undefined => {
    // The member's own free draws go first, then a shared place if orderFree was sent as well.
    // Returns undefined when the draw is settled, otherwise the text of the refusal.
    const own = desk.freeDraws.get(member) ?? 0;
    if (free && own) {
      desk.freeDraws.set(member, own - 1);
      return undefined;
    }
    // placesLeft has to run before the count goes down, because on a new day it replaces places
    // with a fresh object.
    if (orderFree && placesLeft() && mayTakePlace(member)) {
      places.left -= 1;
      placed.set(member, today());
      return undefined;
    }
    // Coins are touched only when neither flag was sent. A free draw that has run out is refused
    // here and not charged.
    if (free || orderFree) return "สิทธิ์จับรางวัลฟรีหมดแล้ว";
    const price = { amount: -PRICE, kind: "LOTTERY", reason: "จับรางวัล" };
    return accounts.of(member).coins.book(price) ? undefined : "Velko คงเหลือไม่เพียงพอ";
  };

  return {
    "GET /api/v2/member/lottery/info-v5": forMembers(({ member }) =>
      ok({
        freeDraw: !!desk.freeDraws.get(member),
        orderFreeDraw: mayTakePlace(member),
        activityRemainingNumber: placesLeft(),
        everyVelko: PRICE,
      }),
    ),

    "POST /api/v2/member/lottery/lottery-v5": forMembers((request) => {
      const { member, body } = request;
      // Only the text "true" counts as a yes. Payment comes before everything else, so a refused
      // draw records no win and leaves next in place.
      const refusal = pay(member, body.free === "true", body.orderFree === "true");
      if (refusal) return refuse(1, refusal);
      const own = wins.filter((win) => win.member === member).length;
      // Walks through the first ten prizes in turn: after 12 wins, 12 % 10 is 2, which is
      // WebSeriesCoupon. The prizes after HalfYearCard come up only through the "prize" command,
      // and such a win moves the member on by one as well.
      const code = next ?? Object.keys(prizes)[own % 10]!;
      next = undefined;
      const { name, give } = prizes[code]!;
      wins.push({ id: wins.length + 1, member, code, at: clock.now() });
      // Prizes without a give are just recorded and shown in the list.
      give?.(accounts.of(member), clock.now());
      return ok({
        prizeContent: code,
        prizeThaiName: say(request, name, chineseFor(name)),
        prizeMaxTime: thaiTime(clock.daysAhead(30)).split(" ")[0],
      });
    }),

    "GET /api/v2/member/lottery/list": forMembers((request) =>
      ok(
        wins
          .filter(({ member }) => member === request.member)
          .reverse()
          .map(({ id, code, at }) => ({
            id,
            prizeContent: code,
            prizeThaiName: say(request, prizes[code]!.name, chineseFor(prizes[code]!.name)),
            winningTimeTh: thaiTime(at),
          })),
      ),
    ),
  };
}
