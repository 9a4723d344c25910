/*
 * Sells coupons of the kind BILL and lists the ones a member holds. An order becomes a Purchase in
 * desk.purchases and waits there as PENDING_REVIEW until somebody says "accept" or "refuse";
 * acceptance is what puts a coupon into the member's account. The message, order and record routes
 * read that same list, so a verdict shows at the next request. What a member is offered and what
 * they can order pass through one filter, onSale.
 */
import type { BillCoupon, Coupon, Coupons } from "../../coupons";
import { forMembers, ok, refuse, type Handlers, type MemberRequest } from "../../handlers";
import type { Member } from "../../members";
import { chineseFor } from "../../refusals";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";
import type { CampaignDesk, Offer, Purchase } from "./campaignDesk";

/**
 * The seeds pick from this list by position, so its order and its length of three matter to them
 * as well.
 */
export const offers: Offer[] = [
  { id: 1, type: "IMMEDIATELY", value: 50, price: 40, days: 30 },
  { id: 2, type: "IMMEDIATELY", value: 100, price: 85, days: 30 },
  { id: 3, type: "PRE_SALE", value: 100, price: 75, days: 30, inDays: 15 },
];

const DAY = 86_400_000;
const PAGE = 10;

/**
 * Keeps what thaiTime writes before its first space.
 */
const thaiDay = (time: number) => thaiTime(time).split(" ")[0]!;

/** A coupon under the names that the app knows. */
export function couponRecord(coupons: Coupons, coupon: Coupon<"BILL">) {
  // At most one of the three flags below is true; an expired coupon has them all false.
  const state = coupons.stateOf(coupon);
  return {
    id: coupon.id,
    channel: coupon.channel,
    amount: coupon.value,
    beginDateTh: thaiDay(coupon.begins),
    endDateTh: thaiDay(coupon.ends),
    valid: state === "UNUSED",
    used: state === "USED",
    pendingEffect: state === "LOCKED",
  };
}

/**
 * Validity counts from the purchase, put off by inDays: offer 3 bought on day 0 begins on day 15
 * and ends on day 45. The id is the length of the list plus one, so ids stay unique only as long
 * as purchases are not removed.
 */
export function purchaseOf(desk: CampaignDesk, member: Member, offer: Offer, at: number): Purchase {
  const begins = at + (offer.inDays ?? 0) * DAY;
  const purchase: Purchase = {
    ...{ id: desk.purchases.length + 1, member, offer, at, begins },
    ...{ ends: begins + offer.days * DAY, status: "PENDING_REVIEW", reason: "" },
  };
  // The list holds the very object that is returned, so a later change of its status shows in the
  // routes.
  desk.purchases.push(purchase);
  return purchase;
}

/** People look at the slip, and credit the coupon or say what is wrong. */
export function reviewLater({ accounts, words }: World, purchase: Purchase): void {
  const { member, offer, begins, ends } = purchase;
  words.later(member, {
    accept: () => {
      // Leaving PENDING_REVIEW is also what lets the member order again. The coupon keeps the
      // dates fixed at the purchase, however late the acceptance comes.
      purchase.status = "SUCCESS";
      const coupon: BillCoupon = {
        ...{ kind: "BILL", name: "ฟรีคูปอง", value: offer.value, channel: "BuyCoupon" },
        ...{ begins, ends },
      };
      accounts.of(member).coupons.add(coupon);
    },
    refuse: ({ rest }) => {
      purchase.status = "REJECT";
      // A bare "refuse" joins to an empty text, and this stock reason takes its place.
      purchase.reason = rest.join(" ") || "สลิปการโอนไม่ชัดเจน";
    },
  });
}

/** Coupons for the bills of cash draws: what a member has, and what can be bought. */
export function freeCoupons(world: World, desk: CampaignDesk): Handlers {
  const { accounts, clock, words } = world;
  // No action is given here, since what the two words do depends on the purchase; reviewLater
  // supplies it.
  words.add("accept", "the newest coupon purchase is credited");
  words.add("refuse", "the newest coupon purchase is refused, with the reason you say");

  const couponsOf = (member: Member, list: unknown): Coupon<"BILL">[] => {
    const { coupons } = accounts.of(member);
    // A missing time counts as 0, far before the limit, so a used coupon without usedAt is left
    // out.
    const since = (time: number | undefined, days: number) => (time ?? 0) > clock.daysAgo(days);
    if (list === "used") return coupons.of("BILL", "USED").filter((c) => since(c.usedAt, 30));
    if (list === "overdue") return coupons.of("BILL", "EXPIRED").filter((c) => since(c.ends, 10));
    // Any other status, or none, gives the coupons that are usable now or still to begin.
    return coupons.of("BILL", "UNUSED", "LOCKED");
  };

  const onSale = (member: Member) =>
    offers.filter(({ type }) => type !== "PRE_SALE" || !desk.withoutPreSale.has(member));

  const chosenBy = ({ member }: MemberRequest, ids: unknown) => {
    // The ids may come as one value or as a list; the first one counts. Without any, "undefined"
    // is compared and matches no offer.
    const [id] = [ids].flat();
    // Searching onSale rather than offers keeps a member from ordering a pre-sale that is withheld
    // from them.
    return onSale(member).find((offer) => String(offer.id) === String(id));
  };

  const underReview = (member: Member) =>
    desk.purchases.find((each) => each.member === member && each.status === "PENDING_REVIEW");

  const describe = ({ id, offer, begins, ends }: Purchase) => ({
    id,
    couponValue: offer.value,
    thValidDateBegin: thaiDay(begins),
    thValidDateEnd: thaiDay(ends),
  });

  return {
    "GET /api/member/free_coupon/list": forMembers(({ member, query }) => {
      const { coupons } = accounts.of(member);
      return ok(couponsOf(member, query.status).map((coupon) => couponRecord(coupons, coupon)));
    }),

    "GET /api/v2/member/coupon/record/info": forMembers((request) =>
      ok({
        buyCouponConfigVos: onSale(request.member)
          .filter(({ type }) => type === request.query.couponType)
          .map(({ id, type, value, price, days, inDays }) => ({
            id,
            amount: price,
            optionName: say(request, `คูปอง ${value} บาท`, `${value}泰铢优惠券`),
            validDays: days,
            couponType: type,
            thPreSaleDateBegin: inDays && thaiDay(clock.daysAhead(inDays)),
          })),
        bankLogo: "kasikornbank",
        bankName: "ธนาคารกสิกรไทย",
        company: "บริษัท ลูโมร่า ช้อปปิ้ง จำกัด",
        bankAccountNumber: "087-1-23456-7",
      }),
    ),

    "GET /api/v2/member/coupon/record/message": forMembers((request) => {
      const { member, query } = request;
      const waiting = underReview(member);
      const chosen = chosenBy(request, query.couponConfigIds);
      // An offer without inDays, or no choice at all, starts now; offer 3 starts 15 days ahead.
      const from = clock.daysAhead(chosen?.inDays ?? 0);
      // Two periods overlap when each begins before the other ends. A coupon for days 10 to 40
      // meets offer 3, days 15 to 45, as 10 < 45 and 40 > 15. Periods that merely touch do not
      // count.
      const overlaps =
        chosen &&
        accounts
          .of(member)
          .coupons.of("BILL", "UNUSED", "LOCKED")
          .some(({ begins, ends }) => begins < from + chosen.days * DAY && ends > from);
      // With nothing under review the spread adds no fields, so the id and the dates are absent
      // rather than empty.
      return ok({
        ...(waiting && describe(waiting)),
        errorReviewMessage: waiting
          ? say(request, "คุณมีคูปองที่รอการตรวจสอบอยู่", "您有一笔优惠券购买正在审核中")
          : "",
        errorOverlapMessage: overlaps
          ? say(request, "คุณมีคูปองที่ใช้ได้ในช่วงเวลาเดียวกันอยู่แล้ว", "您已有同一时段内可用的优惠券")
          : "",
      });
    }),

    "POST /api/v2/member/coupon/record": forMembers((request) => {
      const { member, body } = request;
      const offer = chosenBy(request, body.couponConfigIds);
      if (!offer) return refuse(1, "ไม่พบคูปองนี้");
      if (!body.certificationUrl) return refuse(1, "กรุณาอัปโหลดสลิปการโอน");
      // One purchase at a time: this comes before purchaseOf, which would add the new one to the
      // list at once.
      if (underReview(member)) return refuse(1, "คุณมีคูปองที่รอการตรวจสอบอยู่");
      reviewLater(world, purchaseOf(desk, member, offer, clock.now()));
      return ok();
    }),

    "GET /api/v2/member/coupon/record/page": forMembers((request) => {
      const { member, query } = request;
      // The filter makes a new array, so sorting it leaves the order of desk.purchases as it was.
      const own = desk.purchases
        .filter((each) => each.member === member)
        .sort((one, other) => other.at - one.at);
      // Pages count from 0: page 2 of size 10 takes the places 20 to 29, and 25 purchases make 3
      // pages.
      const number = Number(query.page ?? 0);
      const size = Number(query.pageSize ?? PAGE);
      return ok({
        content: own.slice(number * size, (number + 1) * size).map((purchase) => ({
          ...describe(purchase),
          amountTotal: purchase.offer.price,
          thBuyTime: thaiTime(purchase.at),
          showReviewRecord: true,
          status: purchase.status,
          refuseReasonContent: say(request, purchase.reason, chineseFor(purchase.reason)),
        })),
        page: {
          size,
          number,
          totalElements: String(own.length),
          totalPages: Math.ceil(own.length / size),
        },
      });
    }),
  };
}
